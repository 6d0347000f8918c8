namespace Assets.Framework.res;

/// <summary>A small animation such as a hit or a flame.</summary>
public sealed class FxSprDefine : NamedRes
{
    /// <summary>Both run once, at the next release.</summary>
    public event Action? onRelease;

    public event Action<FxSprDefine>? onReleaseDefine;

    public SprMap[]? sheets { get; private set; }

    /// <summary>Seconds a frame.</summary>
    public float interval { get; private set; }

    /// <summary>Seconds until it ends by itself; 0 for never.</summary>
    public float runTime { get; private set; }

    public bool loop { get; private set; }

    /// <summary>Width and height in stage units, or 1 where the game scales it to its target.</summary>
    public Vector2 size { get; private set; } = Vector2.One;

    public Vector2 offset { get; private set; }

    public override bool load(string key)
    {
        var path = "play/spr_fx/" + key;
        if (World.Current.Resources.text(path + "/define") is not { } text)
        {
            Log.error(path + " define is null");
            return false;
        }
        var define = DefineReader.parse(text);
        var count = define.whole("sprs_count");
        if (count == 0)
        {
            Log.error(path + " sprs count is 0");
            return false;
        }
        sheets = [.. Enumerable.Range(0, count).Select(i => new SprMap($"{path}/{i}"))];
        interval = define.number("interval_time");
        runTime = define.number("run_time");
        loop = define.flag("loop");
        size = define.vector2("size", size, "width", "height");
        offset = define.vector2("offset", offset);
        return true;
    }

    public override void release()
    {
        foreach (var sheet in sheets ?? []) sheet.release();
        sheets = null;
        var (plain, own) = (onRelease, onReleaseDefine);
        (onRelease, onReleaseDefine) = (null, null);
        plain?.Invoke();
        own?.Invoke(this);
    }
}
