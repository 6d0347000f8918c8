using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.tutorial_complete;

/// <summary>Praises the player for a lesson.</summary>
public sealed class Bhv : TimedBanner
{
    Bhv() : this(Style.title(("ui.tutorial", 40101, "The rehearsal is over"), 160, 23, 22, Ink.Bone, TextAlign.Center, 300)) { }

    Bhv(Label title) : base(Banner.con(Style.tag(new(0, 0, 320, 46), title)))
    {
        Title = title;
        new Widget { Width = 320, Height = 46, Children = [Con] }.add(this);
    }

    public Label Title { get; }

    protected override float stay => 1.5f;

    [Template("play/ui/center/TutorialComplete")]
    static Node layout() => new Bhv();

    public Bhv title(int textId) => title(TextTableHook.Inst.lookup("ui.tutorial", textId) ?? "");

    public Bhv title(string text)
    {
        Title.format().showText(text);
        return this;
    }

    public Bhv titleColor(Color color)
    {
        Title.Color = color;
        return this;
    }
}
