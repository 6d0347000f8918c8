namespace Assets.S.play.ui.common;

/// <summary>Base of banners that come, stay for a while and go by themselves. Their contents have the clips "show" and "hide".</summary>
public abstract class TimedBanner(Node con) : UiBhv
{
    float stayLeft;

    public Node Con => con;

    public Animator conAni => field ??= Con.get<Animator>()!;

    /// <summary>Seconds before it goes.</summary>
    protected abstract float stay { get; }

    /// <summary>Shown again, it stays for the whole time from then on.</summary>
    public bool showWithAni()
    {
        show();
        conAni.play("show");
        stayLeft = stay;
        return true;
    }

    protected override void onFixedStep(float dt)
    {
        if (stayLeft <= 0) return;
        stayLeft -= dt;
        if (stayLeft <= 0) conAni.play("hide");
    }

    protected override void onFrame(float dt)
    {
        if (conAni is { StateName: "hide", NormalizedTime: > 1 }) hide();
    }

    protected override void onReset()
    {
        stayLeft = 0;
        Con.LocalPosition = default;
    }
}
