using Assets.game.core;

namespace Assets.G.ui.system.user_pref.toggle;

public enum PrefTarget { none, bow_forge_sound = 10001, victory_sound = 10002 }

/// <summary>Switches one of the player's settings on and off, in any window.</summary>
public sealed class Bhv : SystemBhv
{
    internal Bhv(PrefTarget target, Caption caption, float x, float y)
    {
        Target = target;
        // The look of every check box; what it shows comes from the setting, not from its taps.
        var box = Style.check(caption, x, y);
        box.Node.add(this);
        Button = box;
        On = box.On!;
        Off = box.Off!;
    }

    public PrefTarget Target { get; }

    public bool UpdateUIOnUpdate { get; init; } = true;

    public Button? Button { get; init; }

    public Node On { get; }

    public Node Off { get; }

    public bool EnableTarget { get => setting.Get(); set => setting.Set(value); }

    (Func<bool> Get, Action<bool> Set) setting => Target switch
    {
        PrefTarget.bow_forge_sound => (static () => GameOptions.Inst.bowForgeSound, static on => StoredSettings.bowForgeSound = on),
        PrefTarget.victory_sound => (static () => GameOptions.Inst.victorySound, static on => StoredSettings.victorySound = on),
        _ => (static () => false, static _ => { }),
    };

    public override void updateUI()
    {
        var on = EnableTarget;
        On.Active = on;
        Off.Active = !on;
    }

    protected override void onCreate()
    {
        Button?.onClick(() =>
        {
            EnableTarget = !EnableTarget;
            updateUI();
        });
        this.updateUIOnUpdate(UpdateUIOnUpdate);
    }
}
