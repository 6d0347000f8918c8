using System.Collections;
using System.Reflection;
using Assets.data.user;

namespace Tests.game.user;

/// <summary>All numbers and texts that a player's sections and what belongs to them show to the rest of the game.</summary>
static class PublicValues
{
    /// <summary>By path, such as <c>.hero.bow.level</c>.</summary>
    public static Dictionary<string, string> of(object player)
    {
        var found = new Dictionary<string, string>();
        collect(player, "", found, new(ReferenceEqualityComparer.Instance));
        return found;
    }

    static void collect(object owner, string path, Dictionary<string, string> found, HashSet<object> visited)
    {
        if (!visited.Add(owner)) return;
        foreach (var member in owner.GetType().GetMembers(BindingFlags.Instance | BindingFlags.Public))
        {
            // Where a section is in loading and saving is no number of the player's.
            if (member.DeclaringType!.Namespace == typeof(UserDataNode).Namespace || reader(member) is not { } read) continue;
            try { note(read(owner), $"{path}.{member.Name}", found, visited); }
            catch (TargetInvocationException) { }       // some exist only at times
        }
    }

    static void note(object? value, string path, Dictionary<string, string> found, HashSet<object> visited)
    {
        switch (value)
        {
            case Delegate: break;
            case IEnumerable items and not string:
                var place = 0;
                foreach (var item in items) note(item, $"{path}[{place++}]", found, visited);
                break;
            case { } owner and not (BigInt or Enum) when owner.GetType().Namespace!.StartsWith("Assets.", StringComparison.Ordinal):
                collect(owner, path, found, visited);
                break;
            default: found[path] = value?.ToString() ?? "none"; break;
        }
    }

    /// <summary>None for what does more than answer.</summary>
    static Func<object, object?>? reader(MemberInfo member) => member switch
    {
        PropertyInfo { CanRead: true } property when property.GetIndexParameters().Length == 0 => property.GetValue,
        MethodInfo { IsSpecialName: false, IsGenericMethod: false } method when method.GetParameters().Length == 0 && isQuestion(method.Name) => owner => method.Invoke(owner, null),
        _ => null,
    };

    static bool isQuestion(string name) =>
        name.StartsWith("get", StringComparison.Ordinal) || name.StartsWith("is", StringComparison.Ordinal);
}
