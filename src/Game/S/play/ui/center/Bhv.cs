namespace Assets.S.play.ui.center;

/// <summary>What hangs over the battle: results, rewards, the target's card, the spells, and sometimes a wheel.</summary>
public sealed class Bhv : Component
{
    public required normal_victory.Bhv NormalVictory { get; init; }

    public required normal_rewards.Bhv NormalRewards { get; init; }

    public required defeat.Bhv Defeat { get; init; }

    /// <summary>Reminds of farming.</summary>
    public required defeat.Bhv DefeatWithFarmingHelp { get; init; }

    /// <summary>It covers the spells.</summary>
    public bool isCurtainDown => Defeat.isShown || DefeatWithFarmingHelp.isShown;

    public required target_monster.Bhv TargetMonster { get; init; }

    public required hero_spell_quick_slot.Bhv HeroSpellQuickSlot { get; init; }

    public required new_life.Bhv NewLife { get; init; }

    /// <summary>Template of the wheel.</summary>
    public required Func<Node> PfResourceRoulette { get; init; }

    /// <summary>None while no mode has asked for it.</summary>
    public resource_roulette.Bhv? ResourceRoulette { get; private set; }

    internal static Bhv layout()
    {
        var center = new Bhv
        {
            NormalVictory = new(), NormalRewards = new(),
            Defeat = new("Defeat", remindsOfFarming: false), DefeatWithFarmingHelp = new("DefeatWithFarmingHelp", remindsOfFarming: true),
            TargetMonster = target_monster.Bhv.layout(), HeroSpellQuickSlot = new(), NewLife = new(),
            PfResourceRoulette = static () => new resource_roulette.Bhv(),
        };
        UiBhv[] hidden =
        [
            center.TargetMonster, center.HeroSpellQuickSlot,
            center.NormalVictory, center.NormalRewards, center.Defeat, center.DefeatWithFarmingHelp, center.NewLife,
        ];
        foreach (var widget in hidden) widget.Node.Active = false;
        return new Panel { Name = "Center", Depth = 10, Children = [.. hidden.Select(widget => widget.Node)] }.add(center);
    }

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
