namespace Assets.S.play.stage;

/// <summary>
/// The camera as the rules know it: one place along the stage that moves the view, the background and the overlay
/// together. The player may drag it, or <see cref="fx.AutoDirCam"/> leads it.
/// </summary>
public sealed class DirCamera
{
    const float dragSpeed = 2;

    /// <summary>Above the middle of the canvas: the lower edge of what the interface tells of a monster.</summary>
    const float panelsEnd = 97;

    readonly StageBhv stage;
    float bgOffset;
    float shakeOffset;

    internal DirCamera(StageBhv stage)
    {
        this.stage = stage;
        picture = new(stage);
    }

    public WidePicture picture { get; }

    /// <summary>Local x of the view's left edge.</summary>
    public float position { get; private set; }

    public float viewWidth { get; private set; }

    /// <summary>The stage's x at local 0.</summary>
    public float origin { get; private set; }

    /// <summary>The stage's x at the right edge of what is seen, and the height over the ground where its panels begin.</summary>
    public Vector2 pictureCorner =>
        new(toStage(position + picture.shift + picture.width * StageBhv.Width), picture.y + picture.width * panelsEnd - stage.Ground.Y);

    public bool dragEnabled { get; private set; }

    /// <summary>Begins anew at this place. What stands there afterwards is drawn at once, without a way to it.</summary>
    public DirCamera reset(float x)
    {
        position = x;
        viewWidth = StageBhv.Width;
        shakeOffset = 0;
        picture.reset();
        bgOffset = (stage.BgCtrl?.Pos ?? 0) - x;
        origin = stage.GroundPos + StageBhv.Width / 2 + x;
        dragEnabled = false;
        apply();
        PlayBhv.Current.StageCameraDirector.snap();
        stage.Screen.Node.snap();
        stage.Screen.Curtain?.snap();
        stage.BgCtrl?.snap();
        return this;
    }

    public void setPosition(float x)
    {
        if (x == position) return;
        position = x;
        clampToBattlefield();
        apply();
    }

    /// <summary>Only moves what is seen.</summary>
    public void setShakeOffset(float offset)
    {
        if (offset == shakeOffset) return;
        shakeOffset = offset;
        apply();
    }

    /// <summary>After each step of the stage.</summary>
    internal void movePicture(float dt)
    {
        if (picture.update(dt)) apply();
    }

    /// <summary>Each frame.</summary>
    internal void showPicture() => PlayBhv.Current.StageCamera.View = picture.drawnWidth * Camera.CanvasSize;

    public DirCamera setDragEnabled(bool on)
    {
        dragEnabled = on;
        return this;
    }

    public void drag(float dx)
    {
        if (!dragEnabled) return;
        setPosition(position + dragSpeed * dx);
        stage.AutoDirCam.hold();
    }

    public float toStage(float local) => origin + local;

    public float toLocal(float stageX) => stageX - origin;

    void clampToBattlefield()
    {
        if (stage.BF is { isActive: true } field)
            position = MathF.Max(field.left, MathF.Min(field.right - viewWidth, position));
    }

    void apply()
    {
        var left = position + picture.shift + shakeOffset;
        var middle = new Vector3(left + (picture.width - 1) * StageBhv.Width / 2, picture.y, 0);
        if (stage.BgCtrl is { } bg)
        {
            bg.Pos = bgOffset + left;
            bg.Node.X = left;
            bg.fill(picture);
        }
        stage.Screen.Node.LocalPosition = middle;
        stage.Screen.Curtain?.cover(middle, picture.width);
        PlayBhv.Current.StageCameraDirector.LocalPosition = middle * stage.Node.LocalScale.X;
    }
}
