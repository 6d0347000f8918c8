namespace Assets.Lib.tool;

/// <summary>Searches that take no memory: what is looked for is handed to a static function.</summary>
public static class ListSearch
{
    /// <summary>The first item that fits, or none.</summary>
    public static T? find<T, TArg>(this List<T> list, TArg wanted, Func<T, TArg, bool> fits) where T : class
    {
        for (var i = 0; i < list.Count; i++)
            if (fits(list[i], wanted)) return list[i];
        return null;
    }
}
