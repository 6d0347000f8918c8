using Assets.game.hero;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.bow_win.forge.model;

/// <summary>The smith's tool. It strikes at every try, and a ring shows when the next one can follow.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Clip strike = new Clip("try", 0.32f).angle([(0, 0), (0.08f, 26, Ease.Out), (0.16f, -16, Ease.In), (0.32f, 0, Ease.Out)]).scale([(0, 1), (0.16f, 1.12f), (0.32f, 1)]);

    BowSection? bow;

    internal Bhv()
    {
        Image icon;
        new Node("Model")
        {
            Children =
            [
                Style.piece("ring", new(19, 13, 54, 54)),
                CooltimeProg = Style.dial("ring_fill", new(19, 13, 54, 54)),
                icon = Style.icon("forge_normal", 46, 38, 36),
                CooltimeText = Style.title("", 46, 59, 14, Ink.Bone, TextAlign.Center),
            ],
        }.add(this);
        CooltimeText.Outline = new(Ink.Edge);
        icon.add(new ForgeIconBhv());
        ModelAni = icon.add(new Animator(new Clip("idle", 1), strike));
    }

    public Image CooltimeProg { get; }
    public Label CooltimeText { get; }
    public Animator ModelAni { get; }

    MilliValue cooltime => field ??= CooltimeText.thousandths(1);

    public override void updateUI()
    {
        if (view.Bhv.work is not { } work)
        {
            CooltimeProg.Active = CooltimeText.Active = false;
            return;
        }
        var isCooling = work.cooldown > 0;
        CooltimeProg.Active = CooltimeText.Active = isCooling;
        if (!isCooling) return;
        CooltimeProg.Fill = work.cooldownFraction;
        cooltime.set((long)(work.cooldown * 1000));
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        bow = view.Bhv.bow;
        bow.improveAttempting += onTry;
        bow.evolving += onTry;
    }

    protected override void onRelease()
    {
        if (bow == null) return;
        bow.improveAttempting -= onTry;
        bow.evolving -= onTry;
    }

    void onTry(BowSection tried)
    {
        if (ModelAni.Node.ActiveInHierarchy) ModelAni.play("try");
    }
}
