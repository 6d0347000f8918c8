using Assets.S.play.stage.actor;

namespace Assets.S.play.ui.popup.bow_win.view.working_icon;

public enum WorkingType { none, work_improving, work_evolving }

/// <summary>A hammer on a disc: the forge is at work by itself.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Clip[] motions =
    [
        new Clip("idle", 1.2f) { Loop = true }.at("Icon").angle([(0, 0), (0.5f, 14, Ease.InOut), (0.62f, -10, Ease.In), (0.8f, 0, Ease.Out), (1.2f, 0)]),
        new Clip("disable", 1).alpha(0.45f, 0.45f),
        new Clip("flash", 0.4f).scale([(0, 1), (0.08f, 1.35f, Ease.Out), (0.3f, 1, Ease.InOut)]).at("Icon").angle([(0, 24), (0.08f, -24, Ease.In), (0.4f, 0, Ease.Out)]),
    ];

    static readonly Color improveColor = new(0, 1, 0);

    internal Bhv(float x, float y)
    {
        var root = new Widget { Box = new(x - 15, y - 15, 30, 31), Children = [Bg = Style.piece("work", new(0, 0, 30, 31)), Icon = Style.icon("forge_normal", 15, 15)], Active = false };
        Icon.Name = "Icon";
        root.add(new Animator(motions));
        root.add(this);
    }

    /// <summary>Takes the colour of the work.</summary>
    public Image Bg { get; }

    public Image Icon { get; }

    public WorkingType Type { get; private set; }

    public bool isTypeWorkImproving => Type == WorkingType.work_improving;

    public bool isTypeWorkEvolving => Type == WorkingType.work_evolving;

    public bool isDisablePlaying => ani.StateName == "disable";

    public Animator ani => field ??= get<Animator>()!;

    public Bhv playIdle() => play("idle");

    public Bhv playDisable() => play("disable");

    public Bhv playFlash() => play("flash");

    public Bhv workImproving() => setType(WorkingType.work_improving, improveColor);

    public Bhv workEvolving() => setType(WorkingType.work_evolving, evolve_page.Bhv.EvolveColor);

    /// <summary>Called in each frame while the work waits.</summary>
    internal void keepDisabled() => ani.keepPlaying("disable");

    protected override void onReset() => Type = WorkingType.none;

    Bhv play(string state)
    {
        ani.play(state);
        return this;
    }

    Bhv setType(WorkingType type, Color color)
    {
        Type = type;
        Bg.Color = PaperTints.effect(color);
        return this;
    }
}
