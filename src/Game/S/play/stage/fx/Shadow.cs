using Assets.Framework.res;

namespace Assets.S.play.stage.fx;

/// <summary>The shadow of an actor on the ground. It shrinks as he rises.</summary>
public sealed class Shadow : ShownEntity
{
    const string sheet = "shadow/shadow";

    /// <summary>From this height on there is none.</summary>
    const float vanishingHeight = 400;

    // Each picture serves up to a width in stage units.
    static readonly (float Most, string Name)[] sizes = [(35, "Shadow_S"), (70, "Shadow_M"), (140, "Shadow_L"), (float.MaxValue, "Shadow_XL")];

    readonly SprMap? pictures = NamedResCache<MapSprDefine>.get(sheet)?.sprMap;
    Entity? owner;
    string? spriteName;

    /// <summary>Lets the loading screen fetch the pictures.</summary>
    public static void registerPreload() => PreloadQueue<MapSprDefine>.add(sheet);

    public void attach(Entity owner)
    {
        spriteName = null;
        picture.Sprite = null;
        this.owner = owner;
        activate();
        update(0);
    }

    public bool isOf(Entity entity) => owner == entity;

    public override void finish()
    {
        owner = null;
        base.finish();
    }

    protected internal override void update(float dt)
    {
        if (owner == null) return;
        if (owner.shadowWidth is not { } width)
        {
            finish();
            return;
        }
        var seen = owner.seenAt;
        setPosition(seen.X, 0, owner.lane);
        var size = MathF.Max(0, vanishingHeight - seen.Y) * width / vanishingHeight;
        liveObject.LocalScale = new(size);
        choose(size);
    }

    StageSprite picture => (StageSprite)liveObject;

    void choose(float size)
    {
        string? name = null;
        if (size > 0)
            foreach (var step in sizes)
                if (size <= step.Most) { name = step.Name; break; }
        if (name != spriteName) show(name);
    }

    void show(string? name)
    {
        spriteName = name;
        if (name == null) picture.Sprite = null;
        else if (pictures?.frames is { } frames && Array.FindIndex(frames, f => f.name == name) is >= 0 and var i) picture.Sprite = pictures.sprites![i];
    }
}
