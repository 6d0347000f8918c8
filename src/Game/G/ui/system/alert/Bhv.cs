namespace Assets.G.ui.system.alert;

/// <summary>A message whose title has the colour of its weight. Return closes it too.</summary>
public sealed class Bhv : error_msg_box.Bhv
{
    static readonly Color error = new(1, 0, 0), warning = new(1, 235 / 255f, 4 / 255f);

    public required Image TitleBg { get; init; }

    [Template("g/ui_imp/system_alert/Obj")]
    static Node layout()
    {
        var window = frame(out var message, out var confirm);
        var ribbon = (Image)window.Title.Parent!;
        ribbon.Path = "kit/ribbon_plain";
        window.add(new Bhv { Close = window.Close!, Message = message.format(), Confirm = confirm, TitleBg = ribbon }.typeError());
        return window;
    }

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
