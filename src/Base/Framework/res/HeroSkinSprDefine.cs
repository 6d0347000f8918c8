/*
 * Turns a hero skin's define text into one clip for each motion that it names, with sheet, frame
 * time, loop flag and bow data. The clips go into the base class, which hands them out by kind and
 * drops them on release.
 */
namespace Assets.Framework.res;

public enum HeroAniKind
{
    none,
    idle,
    dead,
    run,
    fire,
    damaged,
    /// <summary>Shoots again and again.</summary>
    rapid,
    max,
}

/// <summary>How the hero looks in a skin. Skins without a "define" of their own share the common one.</summary>
public sealed class HeroSkinSprDefine : MotionDefine<HeroAniKind, HeroSprAniClip>
{
    /// <summary>
    /// Indexed by the number of the kind, so the order must match the enum: fire is 4 and reads
    /// names[4]. A kind added before max without a name here makes load run past the end.
    /// </summary>
    static readonly string[] names = ["none", "idle", "dead", "run", "fire", "damaged", "rapid"];

    public Vector2 bodyScale { get; private set; } = Vector2.One;

    public override bool load(string key)
    {
        var path = "g/hero_skin/" + key;
        var resources = World.Current.Resources;
        if ((resources.text(path + "/define") ?? resources.text("g/hero_skin/common_define")) is not { } text)
        {
            Log.error(path + " has no define");
            return false;
        }
        var define = DefineReader.parse(text);
        bodyScale = define.vector2("body_scale", bodyScale);
        for (var kind = HeroAniKind.idle; kind < HeroAniKind.max; kind++)
        {
            if (!define.has(names[(int)kind], out var play)) continue;
            // The sheet comes from the skin's own folder even when the common define was read. If
            // its picture is missing, SprMap logs that and the clip is set all the same, without
            // sprites.
            setClip(kind, new(new(path + "/" + names[(int)kind]), play.number("interval_time"), play.flag("loop"), new(play.part("bow"))));
        }
        return true;
    }
}
