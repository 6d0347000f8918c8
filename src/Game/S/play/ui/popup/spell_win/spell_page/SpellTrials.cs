using Assets.game.hero;
using Assets.S.play.ui.common.act;

namespace Assets.S.play.ui.popup.spell_win.spell_page;

/// <summary>The archer and two monsters, on whom he tries a spell.</summary>
abstract class SpellTrial : Act
{
    /// <summary>Height of bow and arrows.</summary>
    protected const float height = 54;

    protected const float archerAt = -150, goblinAt = 95, boarAt = 175;

    protected readonly Puppet archer = Puppet.hero(archerAt, 0);
    protected readonly Puppet goblin = Puppet.monster("wick_goblin", goblinAt, 0);
    protected readonly Puppet boar = Puppet.monster("paper_boar", boarAt, 0);
    protected readonly ActEffect first = new() { Active = false }, second = new() { Active = false };

    protected SpellTrial(params Node[] more)
    {
        foreach (var part in (Node[])[boar, goblin, archer, .. more, first, second]) addChild(part);
    }

    public static Act of(Spell spell) => spell switch
    {
        ArrowSpell => new MagicArrowTrial(),
        HeroStrikeSpell => new EnergyWaveTrial(),
        RootSpell => new RootTrial(),
        _ => new CallTrial(),
    };

    protected override void play(float time, float dt)
    {
        first.advance(dt);
        second.advance(dt);
    }

    protected static void show(ActEffect effect, string name, float x, float y, float size = 1)
    {
        effect.LocalPosition = new(x, y, 0);
        effect.play(name, size);
    }
}

/// <summary>Three arrows in quick succession.</summary>
sealed class MagicArrowTrial : SpellTrial
{
    const float flight = 0.3f, pause = 0.35f;

    static readonly float[] shots = [0, pause, 2 * pause];

    readonly StageSprite arrow;

    public MagicArrowTrial() : this(new() { Sprite = World.Current.Resources.sprite("props/magic_arrow") }) { }

    MagicArrowTrial(StageSprite arrow) : base(arrow) => this.arrow = arrow;

    protected override float length => 2.4f;

    protected override void play(float time, float dt)
    {
        base.play(time, dt);
        arrow.Active = false;
        foreach (var shot in shots)
        {
            if (isAt(shot)) archer.play("fire");
            if (isAt(shot + flight)) hit();
            if (time < shot || time >= shot + flight) continue;
            arrow.Active = true;
            arrow.LocalPosition = new(float.Lerp(archerAt + 60, goblinAt - 10, between(shot, shot + flight, time)), height, 0);
        }
        if (isAt(1.5f)) archer.play("idle");
        if (isAt(1.3f)) goblin.play("idle");
    }

    void hit()
    {
        goblin.play("damaged");
        show(first, "hit/normal", goblinAt - 10, height);
    }
}

/// <summary>A wave that goes through all.</summary>
sealed class EnergyWaveTrial : SpellTrial
{
    const float speed = 420, size = 1.1f;

    readonly ActEffect wave;

    public EnergyWaveTrial() : this(new() { Active = false }) { }

    EnergyWaveTrial(ActEffect wave) : base(wave) => this.wave = wave;

    protected override float length => 2.6f;

    protected override void play(float time, float dt)
    {
        base.play(time, dt);
        if (isAt(0.3f))
        {
            archer.play("fire");
            show(first, "hero_spell/cast", archerAt, 0);
            wave.play("hero_spell/energy_wave", size);
        }
        var x = archerAt + 40 + speed * (time - 0.3f);
        wave.LocalPosition = new(x, height, 0);
        wave.advance(dt);
        push(goblin, goblinAt, time);
        push(boar, boarAt, time);
        if (isAt(1)) archer.play("idle");
        if (x > 330) wave.Active = false;
    }

    /// <summary>Whom the wave has reached is thrown back, and walks to his place again.</summary>
    void push(Puppet monster, float place, float time)
    {
        var moment = 0.3f + (place - archerAt - 60) / speed;
        if (isAt(moment)) monster.play("damaged");
        if (isAt(moment + 0.5f)) monster.play("move");
        if (isAt(moment + 1.1f)) monster.play("idle");
        var (back, home) = (between(moment, moment + 0.25f, time), between(moment + 0.5f, moment + 1.1f, time));
        monster.Box = monster.Box with { X = place + 30 * (back * (2 - back) - home) };
    }
}

/// <summary>Monsters on their way are held by roots. When these let go, they have had enough.</summary>
sealed class RootTrial : SpellTrial
{
    const float outside = 260, castAt = 1.3f, freeAt = 3.2f;

    protected override float length => 4.7f;

    protected override void play(float time, float dt)
    {
        base.play(time, dt);
        if (isAt(0)) both("move", 1);
        if (isAt(castAt))
        {
            both("idle", 1);
            root(first, goblinAt);
            root(second, boarAt);
        }
        if (isAt(freeAt))
        {
            both("move", -1);
            first.Active = second.Active = false;
        }
        var way = outside * (1 - between(0, castAt, time) + between(freeAt, length, time));
        goblin.Box = goblin.Box with { X = goblinAt + way };
        boar.Box = boar.Box with { X = boarAt + way };
    }

    static void root(ActEffect effect, float x) => show(effect, "status_effect/root", x, 0, 95);

    void both(string motion, int side)
    {
        goblin.play(motion);
        boar.play(motion);
        goblin.LocalScale = boar.LocalScale = new(side, 1);
    }
}

/// <summary>A companion comes on stage, helps and goes again.</summary>
sealed class CallTrial : SpellTrial
{
    const float outside = -300, standAt = -50, here = 0.9f, castAt = 1.5f, leaveAt = 3.2f;

    readonly Puppet wizard;

    public CallTrial() : this(Puppet.companion("wizard", outside, 0, "run")) { }

    CallTrial(Puppet wizard) : base(wizard) => this.wizard = wizard;

    protected override float length => 4.3f;

    protected override void play(float time, float dt)
    {
        base.play(time, dt);
        if (isAt(0)) run(1);
        if (isAt(here) || isAt(castAt + 0.8f)) wizard.play("idle");
        if (isAt(castAt)) wizard.play("cast");
        if (isAt(castAt + 0.4f))
        {
            goblin.play("damaged");
            show(first, "hit/lava", goblinAt, 0);
        }
        if (isAt(castAt + 1)) goblin.play("idle");
        if (isAt(leaveAt)) run(-1);
        wizard.Box = wizard.Box with { X = float.Lerp(outside, standAt, between(0, here, time) - between(leaveAt, leaveAt + here, time)) };
    }

    void run(int side)
    {
        wizard.play("run");
        wizard.LocalScale = new(side, 1);
    }
}
