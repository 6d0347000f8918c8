using Assets.Lib.text;
using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.ui.bottom.target_monster.status_effect;

/// <summary>A status effect: its icon, the time that is left as the height of its ground, and its stacks from two on.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue stacks;
    string? shownName;

    internal Bhv(int place)
    {
        var root = Style.piece("effect", new(592 + 26 * place, -24, 24, 24),
            Bg = Style.piece("effect_fill", new(0, 0, 24, 24)), Icon = Style.icon("", 12, 12, 23),
            Stack = Style.title("", 24, 19.5f, 10.5f, Ink.Bone, TextAlign.Right));
        Bg.FillMode = FillMode.Up;
        Stack.Outline = new(Ink.Edge);
        stacks = Stack.number();
        root.Active = false;
        root.add(this);
    }

    public Image Bg { get; }

    public Image Icon { get; }

    public Label Stack { get; }

    internal void show(StatusEffect effect)
    {
        iconName(effect.name!).remainTimeRatio(effect.remainingRatio).stackCount(effect.stacks);
        show();
    }

    public Bhv iconName(string name)
    {
        if (name == shownName) return this;
        shownName = name;
        Icon.Path = "icons/" + name;
        return this;
    }

    public Bhv remainTimeRatio(float ratio)
    {
        Bg.Fill = ratio;
        return this;
    }

    public Bhv stackCount(int count)
    {
        Stack.Active = count > 1;
        if (Stack.Active) stacks.set(count);
        return this;
    }
}
