namespace Assets.S.play.ui.center;

/// <summary>What hangs over the battle: results, rewards, the target's card, the spells, and sometimes a wheel.</summary>
public sealed class Bhv : Component
{
    internal Bhv()
    {
        UiBhv[] hidden =
        [
            TargetMonster = new(), HeroSpellQuickSlot = new(), NormalVictory = new(), NormalRewards = new(),
            Defeat = new("Defeat", ("ui.play", 11003, "What you have won stays yours.")),
            DefeatWithFarmingHelp = new("DefeatWithFarmingHelp", ("ui.play", 11002, "Beat monsters before a gloom ball flies!\nFarm gold and spend it.")),
            NewLife = new(), Farewell = new(),
        ];
        foreach (var widget in hidden) widget.Node.Active = false;
        new Panel { Name = "Center", Depth = 10, Children = [.. hidden.Select(widget => widget.Node)] }.add(this);
    }

    public normal_victory.Bhv NormalVictory { get; }

    public normal_rewards.Bhv NormalRewards { get; }

    public defeat.Bhv Defeat { get; }

    /// <summary>Tells a newcomer how to get further.</summary>
    public defeat.Bhv DefeatWithFarmingHelp { get; }

    /// <summary>It covers the spells.</summary>
    public bool isCurtainDown => Defeat.isShown || DefeatWithFarmingHelp.isShown;

    public target_monster.Bhv TargetMonster { get; }

    public hero_spell_quick_slot.Bhv HeroSpellQuickSlot { get; }

    public new_life.Bhv NewLife { get; }

    public farewell.Bhv Farewell { get; }

    /// <summary>Template of the wheel.</summary>
    public Func<Node> PfResourceRoulette { get; } = static () => new resource_roulette.Bhv();

    /// <summary>None while no mode has asked for it.</summary>
    public resource_roulette.Bhv? ResourceRoulette { get; private set; }

    /// <summary>The wheel that is there, or a new one.</summary>
    public resource_roulette.Bhv buildResourceRoulette() =>
        ResourceRoulette ??= Node.addChild(PfResourceRoulette()).get<resource_roulette.Bhv>()!;

    public Bhv destroyResourceRoulette()
    {
        ResourceRoulette?.Node.destroy();
        ResourceRoulette = null;
        return this;
    }
}
