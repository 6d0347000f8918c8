namespace Assets.G.ui.system.alert;

/// <summary>A message whose title has the colour of its weight. Return closes it too.</summary>
public sealed class Bhv : error_msg_box.Bhv
{
    static readonly Color error = new(1, 0, 0), warning = new(1, 235 / 255f, 4 / 255f);

    Bhv()
    {
        TitleBg = (Image)((WindowFrame)Node).Title.Parent!;
        TitleBg.Path = "kit/ribbon_plain";
        typeError();
    }

    public Image TitleBg { get; }

    [Template("g/ui_imp/system_alert/Obj")]
    static Node layout() => new Bhv();

    public Bhv typeError()
    {
        TitleBg.Color = error;
        return this;
    }

    public Bhv typeWarning()
    {
        TitleBg.Color = warning;
        return this;
    }

    protected override void onFrame(float dt)
    {
        if (World.Current.Input.isPressed(Key.Return)) hide();
    }

    protected override void onReset()
    {
        base.onReset();
        typeError();
    }
}
