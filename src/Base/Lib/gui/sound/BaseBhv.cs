using Assets.Lib.sound;

namespace Assets.Lib.gui.sound;

/// <summary>The touch that a sound answers.</summary>
public enum SoundTrigger
{
    tap,
    enter,
    leave,
    press,
    release,
    /// <summary>Only code plays it.</summary>
    custom,
    enable,
    disable,
}

/// <summary>Plays an interface sound when its object is touched.</summary>
public abstract class BaseBhv : Component, ITap, IHover, IPress, ISelect, IEnable, IDisable
{
    bool last;

    public override Phase Phase => Phase.Widget;

    public SoundTrigger trigger { get; init; }

    /// <summary>Number of the interface sound.</summary>
    public abstract int SoundID { get; }

    bool canPlay => Enabled && get<Button>() is not { Enabled: false };

    public virtual void play() => SoundManager.Inst.playUi(SoundID);

    public void enable()
    {
        if (trigger == SoundTrigger.enable) play();
    }

    public void disable()
    {
        if (trigger == SoundTrigger.disable) play();
    }

    public void tap()
    {
        if (canPlay && trigger == SoundTrigger.tap) play();
    }

    public void hover(bool over) => change(over, SoundTrigger.enter, SoundTrigger.leave);

    public void press(bool down) => change(down, SoundTrigger.press, SoundTrigger.release);

    /// <summary>The pointer selects with each press, which is no hovering; only the loss counts.</summary>
    public void select(bool selected)
    {
        if (canPlay && !selected) hover(false);
    }

    void change(bool on, SoundTrigger whenOn, SoundTrigger whenOff)
    {
        if (trigger == whenOn)
        {
            if (last == on) return;
            last = on;
        }
        if (canPlay && trigger == (on ? whenOn : whenOff)) play();
    }
}
