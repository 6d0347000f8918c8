using Assets.Framework.res;
using Assets.S.play.stage.actor;

namespace Assets.S.play.stage.fx;

/// <summary>An actor's shadow on the ground. It shrinks as the actor rises.</summary>
public sealed class Shadow : ShownEntity
{
    const string sheet = "shadow/shadow";

    /// <summary>From this height on there is none.</summary>
    const float vanishingHeight = 400;

    // Each picture serves up to a width in stage units.
    static readonly (float Most, string Name)[] sizes = [(35, "Shadow_S"), (70, "Shadow_M"), (140, "Shadow_L"), (float.MaxValue, "Shadow_XL")];

    readonly SprMap? pictures = NamedResCache<MapSprDefine>.get(sheet)?.sprMap;
    ActorObj? actor;
    string? spriteName;

    /// <summary>Lets the loading screen fetch the pictures.</summary>
    public static void registerPreload() => PreloadQueue<MapSprDefine>.add(sheet);

    public void attach(ActorObj actor)
    {
        spriteName = null;
        picture.Sprite = null;
        this.actor = actor;
        activate();
        update(0);
    }

    public bool isOf(ActorObj actor) => this.actor == actor;

    public override void finish()
    {
        actor = null;
        base.finish();
    }

    protected internal override void update(float dt)
    {
        if (actor == null) return;
        if (actor.Bhv is not { } body)
        {
            finish();
            return;
        }
        setPosition(actor.x, 0, actor.lane);
        var size = MathF.Max(0, vanishingHeight - actor.y) * body.Size.X / vanishingHeight;
        @object!.LocalScale = new(size);
        choose(size);
    }

    StageSprite picture => (StageSprite)@object!;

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
