namespace Assets.Lib.tool;

/// <summary>Sorts lists in place. Unlike their own sorting it leaves equals in their order.</summary>
public static class ListOrder
{
    public static void sortBy<T, TKey>(this List<T> list, Func<T, TKey> key)
    {
        var sorted = list.OrderBy(key).ToArray();
        list.Clear();
        list.AddRange(sorted);
    }
}
