namespace Assets.S.play.ui.center;

/// <summary>What hangs over the battle: results, rewards, the target's card, the spells.</summary>
public sealed class Bhv : Component
{
    public required normal_victory.Bhv NormalVictory { get; init; }

    public required normal_rewards.Bhv NormalRewards { get; init; }

    public required defeat.Bhv Defeat { get; init; }

    /// <summary>Reminds of farming.</summary>
    public required defeat.Bhv DefeatWithFarmingHelp { get; init; }

    public required target_monster.Bhv TargetMonster { get; init; }

    public required hero_spell_quick_slot.Bhv HeroSpellQuickSlot { get; init; }

    internal static Bhv layout()
    {
        var center = new Bhv
        {
            NormalVictory = hidden(new normal_victory.Bhv()), NormalRewards = hidden(new normal_rewards.Bhv()),
            Defeat = hidden(new defeat.Bhv()), DefeatWithFarmingHelp = hidden(new defeat.Bhv()),
            TargetMonster = hidden(new target_monster.Bhv()), HeroSpellQuickSlot = hidden(new hero_spell_quick_slot.Bhv()),
        };
        return new Panel
        {
            Name = "Center", Depth = 10,
            Children = [center.TargetMonster, center.HeroSpellQuickSlot, center.NormalVictory, center.NormalRewards, center.Defeat, center.DefeatWithFarmingHelp],
        }.add(center);
    }

    static T hidden<T>(T widget) where T : UiBhv => new Node { Active = false }.add(widget);
}
