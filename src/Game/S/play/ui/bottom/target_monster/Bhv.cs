using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.ui.bottom.target_monster;

/// <summary>What holds or hurts the monster that the hero aims at; what ends first stands first.</summary>
public sealed class Bhv : TargetMonsterBhv
{
    const int places = 8;

    readonly List<StatusEffect> effects = [];

    public required status_effect.Bhv[] StatusEffects { get; init; }

    internal static Bhv layout()
    {
        status_effect.Bhv[] effects = [.. Enumerable.Range(0, places).Select(status_effect.Bhv.layout)];
        return new Node("TargetMonster") { Active = false, Children = [.. effects.Select(effect => effect.Node)] }.add(new Bhv { StatusEffects = effects });
    }

    public override void updateUI()
    {
        if (target == null) return;
        target.statusEffects.sortByRemainTime(effects);
        var next = 0;
        foreach (var icon in StatusEffects)
        {
            while (next < effects.Count && effects[next] is not { isStarted: true, name: not null }) next++;
            if (next < effects.Count) icon.show(effects[next++]);
            else icon.hide();
        }
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onReset()
    {
        base.onReset();
        foreach (var icon in StatusEffects) icon.hide();
    }
}
