using Assets.Framework.user;
using Assets.data.user;

namespace Tests.data.user;

sealed class HeroData : Data
{
    public HeroData()
    {
        level = declareInt(1, first: 5);
        declareBigInt(2, 100);
        declareString(3, "nobody");
        declareTimeWait(4);
    }

    public Saved<int> level { get; }
}

sealed class Hero : UserDataNode
{
    public Hero() => saved = createData<HeroData>();

    public HeroData saved { get; }

    public List<string> heard { get; } = [];

    protected override void onBuild() => heard.Add("build");
    protected override void onStart() => heard.Add("start");
    protected override void onStop() => heard.Add("stop");
    protected override void onPrepareSave() => heard.Add("save");
    protected override void onLoaded() => heard.Add("loaded");
    protected override void onTick(float dt) => heard.Add("tick");

    protected override void onVerify() => expectFirst(saved.level);
}

/// <summary>Sections without values.</summary>
sealed class Section : UserDataNode;

/// <summary>A small player's data: a root with two sections, the hero below one of them.</summary>
sealed class TestUser : UserDataRoot
{
    public TestUser()
    {
        town = own(2, new Section());
        hero = town.own(7, new Hero());
        shop = own(3, new Section());
        build();
        start();
    }

    public Section town { get; }

    public Hero hero { get; }

    public Section shop { get; }

    /// <summary>Every report, such as "local_load 313 ud.ccd".</summary>
    public List<string> reports { get; } = [];

    public uint version { get; init; } = 3001;

    public override uint dataVersion => version;

    /// <summary>The result's code of a query that ends at once.</summary>
    public static int codeOf(Func<ResultCallback, bool> query)
    {
        var code = -1;
        var answer = query(result => code = result.code);
        Assert.Equal(code == 1, answer);
        return code;
    }

    public int save(int level)
    {
        hero.saved.level.value = level;
        return codeOf(saveLocal);
    }

    public override void onQuerySuccess(DataQueryKind kind, int code, string file) => reports.Add($"{kind} {code} {file}");
    public override void onQueryWarning(DataQueryKind kind, int code, string file) => reports.Add($"{kind} {code} {file}");
    public override void onQueryFailure(DataQueryKind kind, int code, string file) => reports.Add($"{kind} {code} {file}");

    protected override void onBuild()
    {
        base.onBuild();
        foreach (var seconds in new[] { 10, 37, 81, 169, 345, 697, 1401, 2809 }) localSaveQuery.addBackupSlot(seconds);
    }
}
