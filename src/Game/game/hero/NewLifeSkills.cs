using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>A new life begins with gold.</summary>
public sealed class SkillKind1701 : Skill
{
    static readonly BigInt goldPerStair = 5000;

    public SkillKind1701(int id) : base(id, SkillPrice.stairs(10)) =>
        startGold = observers.addBig(() => goldPerStair * costCalculator.currentStairValue);

    public ReactValue<BigInt> startGold { get; }

    protected override void onStart()
    {
        base.onStart();
        startGold.changed += _ => refreshTexts();
    }

    protected override void fillText(LevelText text) =>
        text.amount("0", startGold.primary, startGold.applyPrimary(goldPerStair * costCalculator.targetStairValue));
}

/// <summary>A new life may begin at a later stage. Its highest level follows the best stage.</summary>
public sealed class SkillKind2001(int id) : Skill(id, SkillPrice.byStage(500, 1, scale: 500))
{
    public override void updateMaxLevel() => raiseMaxLevel(root.stage.stageProgress.stageJumpLimit - 1);

    protected override void onBuild()
    {
        base.onBuild();
        modify(root.hero.statsView.jumpStageLimit, value => RateMath.addCapped(value, level));
    }

    protected override void onStart()
    {
        base.onStart();
        root.stage.stageProgress.bestStageChanged += _ => updateMaxLevel();
    }

    protected override void onLevelledUp() => root.reincarnation.setJumpStage(root.hero.statsView.jumpStageLimit.secondary);

    protected override void fillText(LevelText text) => text.number("0", level, targetLevel);
}

/// <summary>The town keeps some influence when it begins anew. Its highest level follows the town's.</summary>
public sealed class SkillKind3001(int id) : Skill(id, SkillPrice.byStage(500, 1, scale: 500))
{
    public long townStartLevel => level + 1;

    /// <summary>The town calls this when its influence was never higher.</summary>
    public override void updateMaxLevel() => raiseMaxLevel(Math.Max(1, root.town.highestInfluence - 1));

    protected override void fillText(LevelText text) => text.number("0", level + 1, targetLevel + 1);
}
