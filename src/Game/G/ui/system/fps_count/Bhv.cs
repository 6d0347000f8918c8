namespace Assets.G.ui.system.fps_count;

/// <summary>Shows in a corner how many frames the last second had.</summary>
public sealed class Bhv : SystemBhv
{
    FrameRate? rate;

    Bhv()
    {
        new Panel { Depth = SystemDepth.frameCount, Children = [Style.tag(new(728, 452, 64, 20), Value = Style.text("{v} fps", 32, 10, 11, Ink.Bone, TextAlign.Center, 60).format())] }.add(this);
    }

    public FormatLabel Value { get; }

    [Template("g/ui_imp/system_fps_count/Obj")]
    static Node layout() => new Bhv();

    protected override void onCreate() => rate = new(Value);

    protected override void onFrame(float dt) => rate!.frame(dt);
}
