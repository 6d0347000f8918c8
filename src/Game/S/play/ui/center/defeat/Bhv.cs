using Assets.Lib.sound;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.defeat;

/// <summary>The hero has fallen, and the curtain with him.</summary>
public sealed class Bhv : TimedBanner
{
    const float ribbonScale = 1.5f;

    static readonly Clip fall = new Clip("show", 0.62f)
        .at("Curtain").y([(0, 240), (0.26f, -12, Ease.In), (0.35f, 0, Ease.Out)])
        .at("Ribbon").scale([(0, 0), (0.2f, 0.4f), (0.38f, 1.08f, Ease.Out), (0.5f, 1, Ease.InOut)]).alpha([(0, 0), (0.2f, 0), (0.3f, 1)])
        .at("Card").y([(0, 30), (0.3f, 30), (0.52f, -4, Ease.Out), (0.62f, 0, Ease.InOut)]).alpha([(0, 0), (0.3f, 0), (0.42f, 1)]);

    static readonly Clip lift = new Clip("hide", 0.3f, Ease.In)
        .at("Curtain").y(0, 240)
        .at("Ribbon").alpha(1, 0)
        .at("Card").alpha(1, 0);

    /// <param name="hint">Hangs on the ribbon.</param>
    internal Bhv(string name, Caption hint) : base(new("Con") { Components = [new Animator(fall, lift)] })
    {
        Con.addChild(new Image { Name = "Curtain", Path = "title/curtain_drop", Box = new(-20, 20, 840, 220) });
        Con.addChild(ribbon());
        Con.addChild(new Widget { Name = "Card", Box = new(216, 212, 368, 68), Children = card(hint) });
        new Node(name) { Children = [Con] }.add(this);
    }

    protected override float stay => 2.5f;

    protected override void onShown()
    {
        base.onShown();
        if (PlayBhv.Inst != null) SoundManager.Inst.playFx(SoundId.CurtainCloses);
    }

    static Node[] card(Caption hint) =>
        [thread(37), thread(331), Style.tag(new(0, 0, 368, 68), Style.heading(hint, new(16, 8, 336, 52), 14, Ink.Bone))];

    static Image thread(float x) => Style.piece("thread", new(x - 3.5f, -46, 7, 51));

    /// <summary>Plum, since red would vanish on the curtain.</summary>
    static Widget ribbon()
    {
        var ribbon = Style.ribbon(("ui.play", 11001, "The curtain falls"), 80, 0, isLarge: true);
        ((Image)ribbon).Values.GrayScale = 1;
        ribbon.Color = new(0.97f, 0.68f, 1);
        ribbon.find<Label>(includeInactive: true)!.Shadow = new(Color.hex("3E2746"));
        return new() { Name = "Ribbon", Box = new(320, 112, 160, 32), Children = [new Widget { Box = new(0, 0, 160, 32), LocalScale = new(ribbonScale), Children = [ribbon] }] };
    }
}
