using Assets.data.table;
using Assets.game.local;

namespace Bench;

/// <summary>What starting the program costs for its tables.</summary>
sealed class TableLoad : Benchmark
{
    public TableLoad() => PackedTables.use();

    public override string Name => "tables: load all 92";

    public override void run() => _ = new GameTableRegistry();
}

sealed class LanguageChange : Benchmark
{
    readonly TextTableRegistry texts;

    public LanguageChange()
    {
        PackedTables.use();
        texts = new GameTableRegistry().textRegistry;
    }

    public override string Name => "tables: change the language";

    public override void run() => texts.reloadAll();
}

static class PackedTables
{
    public static void use()
    {
        World.Current.Resources.Content ??= new PackedContent(Path.Combine(AppContext.BaseDirectory, "content"));
        LanguageMgr.create();
    }
}
