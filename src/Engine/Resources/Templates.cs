using System.Collections.Frozen;
using System.Reflection;

namespace Engine;

/// <summary>
/// Gives a static layout function the path under which others build it. One that serves several paths may take the
/// path as its parameter.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Marks a static function that answers layout functions with their paths: one for each kind in a list.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateListAttribute : Attribute;

/// <summary>The layout functions of all assemblies that reference the engine, by path.</summary>
public static class Templates
{
    static readonly Lazy<FrozenDictionary<string, Func<Node>>> all = new(collect);

    public static IEnumerable<string> Paths => all.Value.Keys;

    public static Func<Node>? find(string path) => all.Value.GetValueOrDefault(path);

    static FrozenDictionary<string, Func<Node>> collect()
    {
        var engine = typeof(Node).Assembly.GetName().Name;
        var found = new Dictionary<string, Func<Node>>();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.IsDynamic || !assembly.GetReferencedAssemblies().Any(a => a.Name == engine)) continue;
            foreach (var type in assembly.GetTypes())
                foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                {
                    foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
                        found.Add(template.Path, layout(method, template.Path));
                    if (!method.IsDefined(typeof(TemplateListAttribute))) continue;
                    foreach (var (path, build) in method.CreateDelegate<Func<IEnumerable<(string, Func<Node>)>>>()()) found.Add(path, build);
                }
        }
        return found.ToFrozenDictionary();
    }

    static Func<Node> layout(MethodInfo method, string path)
    {
        if (method.GetParameters().Length == 0) return method.CreateDelegate<Func<Node>>();
        var build = method.CreateDelegate<Func<string, Node>>();
        return () => build(path);
    }
}
