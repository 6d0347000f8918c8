namespace Assets.S.play.stage.fx;

/// <summary>The effects of particles. They fill one unit; who shows one scales it to its target.</summary>
static class ParticleLayouts
{
    /// <summary>Paper doesn't fade, it goes: small at the end, and gone at once.</summary>
    static readonly Curve shrinking = [(0, 0.6f), (0.15f, 1), (0.6f, 0.9f), (1, 0)];

    static readonly Curve opening = [(0, 0.25f), (0.35f, 0.85f), (1, 1)];

    static readonly Gradient going = [(0.6f, Color.White), (1, Color.White.withAlpha(0))];

    static readonly Gradient fire = [(0, Color.hex("D8452F")), (0.5f, Color.hex("F0A830")), (1, Color.hex("FFE9A8"))];

    static readonly Gradient blood = [(0, Color.hex("7C1F33")), (1, Color.hex("E0506A"))];

    static readonly Gradient blessing = [(0, Color.hex("A8F0D8")), (0.5f, Color.hex("FFF6E3")), (1, Color.hex("FFD979"))];

    static readonly Gradient curse = [(0, Color.hex("7A4568")), (1, Color.hex("D3B4FF"))];

    static readonly Emitter fireRing = one("props/ring", 0.28f, 1.15f, Color.hex("F0A830")), fireFlash = one("props/burst", 0.14f, 0.85f, Color.hex("FFF6E3"));

    static readonly Emitter fireClouds = new()
    {
        Sprites = ["props/dust"], Bursts = [(0, 12)], Seconds = 0.1f, Most = 12, Area = new(0.16f), IsOutward = true,
        Speed = (0.7f, 1.7f), Drag = 5, Gravity = new(0, 0.5f), Life = (0.3f, 0.5f), Size = (0.34f, 0.6f), Angle = (-25, 25),
        Colors = [(0, Color.hex("5D4C6B")), (0.3f, Color.hex("A53020")), (0.7f, Color.hex("D8452F")), (1, Color.hex("F0A830"))], SizeOverLife = shrinking,
    };

    static readonly Emitter coals = new()
    {
        Sprites = ["props/scrap", "props/ember"], Bursts = [(0, 22)], Seconds = 0.1f, Most = 22, Area = new(0.12f), IsOutward = true, Direction = (-20, 20),
        Speed = (0.9f, 2.6f), Drag = 3, Gravity = new(0, -1.2f), Life = (0.35f, 0.7f), Size = (0.08f, 0.19f), Angle = (0, 360), Spin = (-400, 400), Tumble = (0, 2),
        Colors = fire, SizeOverLife = shrinking,
    };

    static readonly Emitter sweep = new()
    {
        Sprites = ["props/sweep"], Bursts = [(0, 1)], Seconds = 0.05f, Most = 1, Life = 0.24f, Size = 1, SizeOverLife = [(0, 0.55f), (0.2f, 1), (0.65f, 1.04f), (1, 0)],
    };

    static readonly Emitter cuttings = new()
    {
        Sprites = ["props/scrap", "props/leaf"], Bursts = [(0.03f, 10)], Seconds = 0.1f, Most = 10, Area = new(0.1f, 0.4f), Direction = (-30, 50),
        Speed = (0.6f, 1.8f), Drag = 2, Gravity = new(0, -1.6f), Life = (0.3f, 0.55f), Size = (0.05f, 0.1f), Angle = (0, 360), Spin = (-500, 500), Tumble = (0.5f, 2),
        Colors = [(0, Color.hex("4FB0A0")), (1, Color.hex("FFF6E3"))], SizeOverLife = shrinking,
    };

    static readonly Emitter healing = new()
    {
        Sprites = ["props/leaf", "props/spark"], Rate = 34, Bursts = [(0, 6)], Seconds = 0.6f, Most = 30, Area = new(0.5f, 0.2f), Direction = 90,
        Speed = (0.5f, 1.2f), Life = (0.5f, 0.9f), Size = (0.12f, 0.24f), Angle = (-40, 40), Spin = (-90, 90), Tumble = (0.2f, 0.8f),
        Colors = blessing, SizeOverLife = shrinking, KeepsShape = true,
    };

    static readonly Emitter healingRing = one("props/ring", 0.4f, 1.3f, Color.hex("A8F0D8"));

    static readonly Emitter drops = new()
    {
        Sprites = ["props/drop"], Bursts = [(0, 18)], Seconds = 0.1f, Most = 18, Area = new(0.2f), IsOutward = true, Speed = (1.2f, 2.4f), Drag = 2.5f,
        Gravity = new(0, -2.4f), Life = (0.4f, 0.7f), Size = (0.12f, 0.26f), Colors = blood, SizeOverLife = shrinking, KeepsShape = true,
    };

    static readonly Emitter bloodRing = one("props/ring", 0.32f, 1.4f, Color.hex("A3203A"));

    static readonly Emitter staffSparks = new()
    {
        Sprites = ["props/spark"], Bursts = [(0, 12)], Seconds = 0.1f, Most = 12, IsOutward = true, Speed = (0.5f, 1.3f), Drag = 3, Life = (0.3f, 0.6f),
        Size = (0.08f, 0.2f), Angle = (0, 90), Spin = (-120, 120), Colors = blessing, SizeOverLife = shrinking,
    };

    static readonly Emitter staffRing = one("props/ring", 0.25f, 0.6f, Color.hex("FFD979"));

    static readonly Emitter feathers = new()
    {
        Sprites = ["props/feather", "props/scrap"], Rate = 14, Bursts = [(0, 5)], Seconds = 2, Loop = true, Most = 20, Area = new(0.55f, 0.5f), IsRing = true, Direction = (230, 310),
        Speed = (0.15f, 0.4f), Life = (0.7f, 1.2f), Size = (0.14f, 0.28f), Angle = (0, 360), Spin = (-120, 120), Tumble = (0.4f, 1),
        Colors = curse, SizeOverLife = [(0, 0), (0.25f, 1), (0.7f, 1), (1, 0)],
    };

    /// <summary>Low to both sides, from under a body.</summary>
    static readonly Emitter groundDust = new()
    {
        Sprites = ["props/dust"], Bursts = [(0, 7)], Seconds = 0.1f, Most = 7, Area = new(0.42f, 0.02f), Direction = (10, 170),
        Speed = (0.25f, 0.8f), Drag = 4, Life = (0.25f, 0.5f), Size = (0.08f, 0.19f), Angle = (-25, 25),
        Colors = [(0, Color.hex("D9C09A")), (1, Color.hex("E6D2AE"))], SizeOverLife = shrinking,
    };

    [Template("play/particle_fx/fall")]
    static Node fall() => effect(groundDust);

    [Template("play/particle_fx/hit/FireBall_Explosion")]
    static Node fireball() => effect(fireRing, fireClouds, coals, fireFlash);

    [Template("play/particle_fx/hit/Slash")]
    static Node slash() => effect(sweep, cuttings);

    [Template("play/particle_fx/companion_skill/Priest_Healing")]
    static Node heal() => effect(healingRing, healing);

    [Template("play/particle_fx/companion_skill/Transfusion_Explosion")]
    static Node transfusion() => effect(bloodRing, drops);

    [Template("play/particle_fx/companion/priest/Priest_magic_castinng")]
    static Node staff() => effect(staffRing, staffSparks);

    [Template("play/particle_fx/status_effect/Priest_Curse")]
    static Node cursed() => effect(feathers);

    /// <summary>A single picture that opens and is gone.</summary>
    static Emitter one(string sprite, float seconds, float size, Color color) => new()
    {
        Sprites = [sprite], Bursts = [(0, 1)], Seconds = 0.05f, Most = 1, Life = seconds, Size = size,
        Colors = [(0, color)], SizeOverLife = opening, ColorOverLife = going, KeepsShape = true,
    };

    static Node effect(params Emitter[] emitters)
    {
        ParticleView[] systems = [.. emitters.Select(e => new ParticleView(e))];
        var axis = new Node("Axis") { Children = systems };
        return new() { Components = [new particle_fx.Bhv(axis, systems)], Children = [axis] };
    }
}
