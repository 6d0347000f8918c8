/*
 * Simulates and draws the particles of an emitter in a pool of fixed size, whose first Count
 * entries are the living ones. Each advance first moves and ages them, then makes new ones from
 * the time that has passed, so a new particle stays at its birthplace until the next step. Drawing
 * changes no particle: it works out where each was a part of a step ago, to look smooth between
 * steps. Places are kept in the object's own space or, for a free emitter, in that of FreeSpace,
 * and draw must use the same one as emit.
 */
using System.Numerics;

namespace Engine;

/// <summary>A shower of particles: paper scraps, sparks, dust. Its chances never touch those of the rules.</summary>
public sealed class ParticleView(Emitter emitter) : AnimatedNode, ISorted
{
    readonly Particle[] particles = new Particle[emitter.Most];
    Sprite?[]? sprites;
    float time;
    /// <summary>
    /// Particles due but not yet made, with the fraction carried over: a rate of 30 at steps of
    /// 1/60 s adds 0.5, so one appears every second step.
    /// </summary>
    float owed;
    float lastAdvance;
    Matrix3x2 lastPlace;
    bool isEmitting;

    public Emitter Emitter => emitter;

    public SortingLayer Layer { get; set; }

    /// <summary>Order on the stage, or depth in the interface.</summary>
    public int Order { get; set; }

    /// <summary>Factor on the unscaled time.</summary>
    public float SimulationSpeed { get; set; } = 1;

    /// <summary>It plays whenever it becomes active.</summary>
    public bool PlaysByItself { get; init; }

    /// <summary>Particles that are alive.</summary>
    public int Count { get; private set; }

    /// <summary>Until the last particle has gone.</summary>
    public bool IsPlaying => isEmitting || Count > 0;

    /// <summary>Starts from the beginning; particles that fly already go on.</summary>
    public void play()
    {
        isEmitting = true;
        time = owed = 0;
        // Without this, the first free particles would be spread along the way from wherever the
        // object was when it last emitted.
        lastPlace = FreeSpace.from(this);
    }

    /// <summary>Makes no more particles; those that fly finish their lives.</summary>
    public void stop() => isEmitting = false;

    public void clear() => Count = 0;

    protected override void started()
    {
        if (PlaysByItself) play();
    }

    protected override void stopped()
    {
        stop();
        clear();
    }

    protected override void advance(float dt)
    {
        dt *= SimulationSpeed;
        // Set before the return, so that with time held draw steps back by nothing and the
        // particles stand still.
        lastAdvance = dt;
        if (dt <= 0) return;
        move(dt);
        if (isEmitting) emit(dt);
    }

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        if (Count == 0) return;
        var space = place;
        // Free particles need the way from their space to the canvas; if the object's matrix can't
        // be inverted, as at scale 0, nothing is drawn.
        if (emitter.IsFree && !FreeSpace.toCanvas(this, list.State.Mix, place, out space)) return;
        // Seconds to go back from the newest step: with a mix of 0.25 and a step of 0.02 s, 0.015
        // s.
        var before = (1 - list.State.Mix) * lastAdvance;
        var shape = emitter.KeepsShape ? evened(space) : space with { Translation = default };
        for (var i = 0; i < Count; i++) put(list, particles[i], space, shape, before);
    }

    /// <summary>As large, but as wide as high.</summary>
    static Matrix3x2 evened(in Matrix3x2 space)
    {
        var (x, y) = (Vector2.TransformNormal(Vector2.UnitX, space), Vector2.TransformNormal(Vector2.UnitY, space));
        // Brings both axes to the geometric mean of their lengths: for 4 and 1 the ratio is 0.5,
        // giving 2 and 2. An axis of length 0 gives no normal ratio, and the empty matrix then
        // shrinks the pictures to nothing.
        var ratio = MathF.Sqrt(y.Length() / x.Length());
        return float.IsNormal(ratio) ? new(x.X * ratio, x.Y * ratio, y.X / ratio, y.Y / ratio, 0, 0) : default;
    }

    void move(float dt)
    {
        var kept = 0;
        // Held at 0 or above, since a strong drag over a long step would otherwise turn the
        // particles round.
        var slowed = MathF.Max(0, 1 - emitter.Drag * dt);
        for (var i = 0; i < Count; i++)
        {
            ref var p = ref particles[i];
            p.Age += dt;
            if (p.Age >= p.Life) continue;
            p.Speed = p.Speed * slowed + p.Gravity * dt;
            p.Place += p.Speed * dt;
            // Closes the gaps left by the dead in the same pass and keeps the order; kept never
            // overtakes i, so no unread particle is overwritten.
            particles[kept++] = p;
        }
        Count = kept;
    }

    void emit(float dt)
    {
        var place = emitter.IsFree ? FreeSpace.from(this) : Matrix3x2.Identity;
        if (!emitter.IsFree) lastPlace = place;
        var from = time;
        time += dt;
        // One pass for each round that the step touches. With rounds of 1 s, a step from 0.9 to
        // 1.2 counts 0.9 to 1, then 0 to 0.2 if it loops, else emitting ends.
        while (true)
        {
            var to = MathF.Min(time, emitter.Seconds);
            owed += emitter.Rate * MathF.Max(0, to - from);
            // The start of the span counts and its end doesn't, so a burst on the border of two
            // steps goes off once, and one at 0 in the first step.
            for (var i = 0; i < emitter.Bursts.Count; i++)
                if (emitter.Bursts[i].At >= from && emitter.Bursts[i].At < to) owed += emitter.Bursts[i].Count;
            if (time < emitter.Seconds) break;
            if (!emitter.Loop)
            {
                isEmitting = false;
                break;
            }
            time -= emitter.Seconds;
            from = 0;
        }
        // What finds no room in the pool is dropped, not saved up, so no heap follows when places
        // become free.
        for (; owed >= 1; owed--)
            if (Count < particles.Length) particles[Count++] = make(place);
        lastPlace = place;
    }

    Particle make(in Matrix3x2 place)
    {
        var random = World.Current.Random;
        var around = random.nextFloat(0, 2 * MathF.PI);
        var outward = new Vector2(MathF.Cos(around), MathF.Sin(around));
        // The root spreads them evenly over the area; a plain random radius would crowd them in
        // the middle.
        var start = emitter.IsRing ? outward : outward * MathF.Sqrt(random.nextFloat());
        var way = emitter.Direction.draw(random) * (MathF.PI / 180) + (emitter.IsOutward ? around : 0);
        // A fast object leaves its sparks all along its way, not in heaps.
        var home = Matrix3x2.Lerp(lastPlace, place, random.nextFloat());
        // Place, speed, gravity and size are converted once, at birth, so later turns or scaling
        // of the object don't alter free particles. Size takes the mean scale: factors of 2 and 8
        // give 4.
        return new()
        {
            Place = Vector2.Transform(start * emitter.Area, home),
            Speed = Vector2.TransformNormal(new Vector2(MathF.Cos(way), MathF.Sin(way)) * emitter.Speed.draw(random), home),
            Gravity = Vector2.TransformNormal(emitter.Gravity, home),
            Size = emitter.Size.draw(random) * MathF.Sqrt(MathF.Abs(home.GetDeterminant())),
            Life = emitter.Life.draw(random),
            Angle = emitter.Angle.draw(random),
            Spin = emitter.Spin.draw(random),
            Tumble = emitter.Tumble.draw(random),
            Color = emitter.Colors.at(random.nextFloat()),
            Sprite = random.next(emitter.Sprites.Count),
        };
    }

    void put(DrawList list, in Particle p, in Matrix3x2 space, in Matrix3x2 shape, float before)
    {
        // A particle made in the newest step has age 0, and stepping back would make it negative.
        var age = MathF.Max(0, p.Age - before);
        var life = age / p.Life;
        var size = p.Size * emitter.SizeOverLife.at(life);
        var color = p.Color * emitter.ColorOverLife.at(life);
        var alpha = color.A * list.State.Alpha;
        if (size <= 0 || alpha <= 0) return;
        // Cosine of the turn about the long axis: it narrows the picture across that axis to a
        // line at a quarter turn and mirrors it beyond.
        var side = p.Tumble == 0 ? 1 : MathF.Cos(p.Tumble * age * 2 * MathF.PI);
        var sprite = spriteOf(p);
        var whole = sprite == null ? Vector2.One : sprite.Size / sprite.PixelsPerUnit;
        // Makes the longer side as long as Size: a sprite of 2 by 1 units at size 10 gets the
        // factor 5 and comes out 10 by 5.
        size /= MathF.Max(whole.X, whole.Y);
        var (sin, cos) = MathF.SinCos((p.Angle + p.Spin * age) * (MathF.PI / 180));
        var at = p.Place - p.Speed * before;
        var place = new Matrix3x2(cos * size, sin * size, -sin * size * side, cos * size * side, 0, 0) * shape;
        place.Translation = Vector2.Transform(at, space);
        ref var item = ref list.addStage(Layer, Order);
        if (sprite != null) sprite.put(ref item, place);
        else
        {
            item.Page = SpriteInstance.Plain;
            item.Corner = Vector2.Transform(new(-0.5f), place);
            item.AxisX = Vector2.TransformNormal(Vector2.UnitX, place);
            item.AxisY = Vector2.TransformNormal(Vector2.UnitY, place);
        }
        var light = 0.75f + 0.25f * MathF.Abs(side);                     // paper darkens as it turns away
        item.Color = new Color(color.R * light, color.G * light, color.B * light, alpha).packed();
    }

    Sprite? spriteOf(in Particle p)
    {
        if (emitter.Sprites.Count == 0) return null;
        // Loaded at the first draw that needs them and in the emitter's order, because a particle
        // stores only its index.
        sprites ??= [.. emitter.Sprites.Select(World.Current.Resources.sprite)];
        return sprites[p.Sprite];
    }

    struct Particle
    {
        public Vector2 Place, Speed, Gravity;
        public float Age, Life, Size, Angle, Spin, Tumble;
        public Color Color;
        public int Sprite;
    }
}
