namespace Assets.S.play.stage.actor;

/// <summary>
/// Sorts short lists by orders that count small differences as none. The list's own sort refuses those, because they
/// may contradict themselves.
/// </summary>
static class StableSort
{
    public static void sort<T>(List<T> items, Comparison<T> order)
    {
        for (var i = 1; i < items.Count; i++)
        {
            var item = items[i];
            var j = i;
            for (; j > 0 && order(items[j - 1], item) > 0; j--) items[j] = items[j - 1];
            items[j] = item;
        }
    }
}
