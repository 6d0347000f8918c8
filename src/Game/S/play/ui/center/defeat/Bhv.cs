using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.defeat;

/// <summary>The hero has fallen, and the curtain with him. A card names the cause, and what helps next time.</summary>
public sealed class Bhv : TimedBanner
{
    const float ribbonScale = 1.5f, cardX = 216, cardY = 212;

    static readonly Clip fall = new Clip("show", 0.62f)
        .at("Curtain").y([(0, 240), (0.26f, -12, Ease.In), (0.35f, 0, Ease.Out)])
        .at("Ribbon").scale([(0, 0), (0.2f, 0.4f), (0.38f, 1.08f, Ease.Out), (0.5f, 1, Ease.InOut)]).alpha([(0, 0), (0.2f, 0), (0.3f, 1)])
        .at("Card").y([(0, 30), (0.3f, 30), (0.52f, -4, Ease.Out), (0.62f, 0, Ease.InOut)]).alpha([(0, 0), (0.3f, 0), (0.42f, 1)]);

    static readonly Clip lift = new Clip("hide", 0.3f, Ease.In)
        .at("Curtain").y(0, 240)
        .at("Ribbon").alpha(1, 0)
        .at("Card").alpha(1, 0);

    readonly bool remindsOfFarming;

    /// <param name="remindsOfFarming">An easier stage may help best.</param>
    internal Bhv(string name, bool remindsOfFarming) : base(new("Con") { Components = [new Animator(fall, lift)] })
    {
        this.remindsOfFarming = remindsOfFarming;
        Con.addChild(new Image { Name = "Curtain", Path = "title/curtain_drop", Box = new(-20, 20, 840, 220) });
        Con.addChild(ribbon());
        Con.addChild(new Widget
        {
            Name = "Card", Box = new(cardX, cardY, 368, 92),
            Children =
            [
                thread(37), thread(331),
                Style.tag(new(0, 0, 368, 92),
                    Style.plate("", new(12, 15, 62, 62), out var cause),
                    Style.rule(88, 50, 266)),
                Cause = Style.title("", 88, 28, 17, Ink.Bone, width: 266).format(),
                CureIcon = Style.icon("", 99, 68, 26),
                Cure = Style.text("", 118, 68, 14, Color.hex("FFD979"), width: 238).format(),
            ],
        });
        CauseIcon = cause;
        new Node(name) { Children = [Con] }.add(this);
    }

    public Image CauseIcon { get; }
    public FormatLabel Cause { get; }
    public Image CureIcon { get; }
    public FormatLabel Cure { get; }

    protected override float stay => 2.5f;

    protected override void onShown()
    {
        base.onShown();
        var words = DefeatWords.find(remindsOfFarming);
        CauseIcon.Path = "icons/" + words.CauseIcon;
        CureIcon.Path = words.Cure.Icon;
        Cause.showTable("ui.play", words.Cause);
        Cause.assignFree("v", words.Floor.ToString());
        Cause.updateUI();
        Cure.showText(words.Cure.Text);
        if (PlayBhv.Inst != null) SoundManager.Inst.playFx(SoundId.CurtainCloses);
    }

    /// <summary>The card hangs on the ribbon.</summary>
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
