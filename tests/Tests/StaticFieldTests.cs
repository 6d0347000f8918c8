using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests;

public class StaticFieldTests
{
    /// <summary>Games run side by side in one process, so what changes lives in their worlds.</summary>
    [Fact]
    public void What_changes_lives_in_a_world()
    {
        var changing = new[] { typeof(World).Assembly, typeof(BigInt).Assembly, typeof(Assets.G.GameGlobal).Assembly }
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false))
            .Where(type => type.Namespace?.StartsWith("Microsoft.", StringComparison.Ordinal) != true)      // woven in to measure coverage
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(field => !field.IsLiteral && (!field.IsInitOnly || isChangingCollection(field.FieldType)) && !field.IsDefined(typeof(ThreadStaticAttribute), inherit: false))
            .Select(field => $"{field.DeclaringType}.{field.Name}");
        Assert.Empty(changing);
    }

    /// <summary>What never changes is an array or frozen. A collection for many threads is meant to be shared.</summary>
    static bool isChangingCollection(Type type) =>
        type.Namespace == "System.Collections.Generic" && !type.Name.StartsWith("IReadOnly", StringComparison.Ordinal);
}
