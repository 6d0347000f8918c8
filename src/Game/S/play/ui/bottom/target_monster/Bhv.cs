using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.ui.bottom.target_monster;

/// <summary>What holds or hurts the monster that the hero aims at; what ends first stands first.</summary>
public sealed class Bhv : TargetMonsterBhv
{
    const int places = 8;

    readonly List<StatusEffect> effects = [];

    internal Bhv()
    {
        StatusEffects = [.. Enumerable.Range(0, places).Select(place => new status_effect.Bhv(place))];
        new Node("TargetMonster") { Active = false, Children = [.. StatusEffects.Select(effect => effect.Node)] }.add(this);
    }

    public status_effect.Bhv[] StatusEffects { get; }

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
