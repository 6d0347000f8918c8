using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>
/// Fingerprints of what the rules can read: places of objects, everything that components hold, and the values
/// of the world. For the check that drawing changes none of it; slow, as it looks into every field.
/// </summary>
public sealed class RuleState
{
    const ulong prime = 1099511628211;

    static readonly System.Collections.Concurrent.ConcurrentDictionary<Type, FieldInfo[]> fieldsOfType = [];

    readonly List<(string Owner, ulong Hash)> parts = [];
    readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    readonly Stack<object> open = [];

    RuleState() { }

    public static RuleState of(World world)
    {
        var state = new RuleState();
        state.read(world.Scenes.Lasting, "");
        if (world.Scenes.Root is { } root) state.read(root, "");
        foreach (var value in world.Values) state.parts.Add((value.GetType().ToString(), state.hash(value)));
        state.seen.Clear();
        return state;
    }

    /// <summary>What has changed since, by the name of the first owner that differs; none when all is as it was.</summary>
    public string? changeSince(RuleState before)
    {
        for (var i = 0; i < Math.Min(parts.Count, before.parts.Count); i++)
            if (parts[i] != before.parts[i]) return parts[i].Owner;
        return parts.Count == before.parts.Count ? null : "the number of objects";
    }

    void read(Node node, string above)
    {
        var path = $"{above}/{(node.Name == "" ? node.GetType().Name : node.Name)}";
        parts.Add((path, hash((node.LocalMatrix, node.LocalPosition.Z, node.Active, node.IsDestroyed))));
        foreach (var component in node.Components) parts.Add(($"{path}: {component.GetType()}", hash(component)));
        foreach (var child in node.Children) read(child, path);
    }

    ulong hash(object root)
    {
        var sum = 14695981039346656037;
        open.Push(root);
        while (open.TryPop(out var item))
        {
            var type = item.GetType();
            if (type.IsPrimitive || type.IsEnum || item is string)
            {
                sum = (sum ^ (uint)item.GetHashCode()) * prime;
                continue;
            }
            sum *= prime;
            if (!type.IsValueType && !seen.Add(item)) continue;
            if (item is IEnumerable many && isCollection(type))
                foreach (var one in many) put(one);
            else if (type.IsValueType || isOurs(type))
                foreach (var field in fieldsOf(type)) put(field.GetValue(item));
        }
        return sum;
    }

    /// <summary>The tree is read as such, and what the system holds behind its own classes isn't the rules'.</summary>
    void put(object? item)
    {
        if (item is not (null or Node or World or Delegate or MemberInfo or Pointer)) open.Push(item);
    }

    static bool isCollection(Type type) => type.IsArray || type.Namespace?.StartsWith("System.Collections", StringComparison.Ordinal) == true;

    static bool isOurs(Type type) => type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true;

    static FieldInfo[] fieldsOf(Type type) => fieldsOfType.GetOrAdd(type, static t =>
    {
        var fields = new List<FieldInfo>();
        for (var level = t; level != null && level != typeof(object); level = level.BaseType)
            fields.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        return [.. fields];
    });
}
