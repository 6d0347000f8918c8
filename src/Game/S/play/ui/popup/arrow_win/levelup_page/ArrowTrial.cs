using Assets.game.arrow;
using Assets.game.core;
using Assets.S.play.stage.actor.projectile.arrow;
using Assets.S.play.ui.common.act;

namespace Assets.S.play.ui.popup.arrow_win.levelup_page;

/// <summary>The archer tries an arrow on straw.</summary>
sealed class ArrowTrial : Act
{
    const float flight = 0.42f, shotTime = 0.7f, stuckUntil = 1.2f;
    const float archerAt = -165, bowAt = archerAt + 50, strawAt = 180, height = 54;

    readonly string name;
    readonly Puppet archer;
    readonly StageSprite arrow;
    readonly Node straw;
    readonly ActEffect burst = new() { Active = false };

    public ArrowTrial(ArrowSection kind)
    {
        name = kind.assetName;
        var resources = World.Current.Resources;
        addChild(new StageSprite { Sprite = resources.sprite("props/shadow"), X = strawAt, LocalScale = new(1.4f) });
        addChild(straw = new() { X = strawAt, Children = [new StageSprite { Sprite = resources.sprite("props/straw_target") }] });
        addChild(archer = Puppet.hero(archerAt, 0));
        addChild(arrow = new() { Sprite = kind.picture, Active = false });
        addChild(burst);
    }

    protected override float length => 1.5f;

    protected override void play(float time, float dt)
    {
        const float middle = strawAt - 7;
        if (isAt(0)) archer.play("fire");
        if (isAt(shotTime)) archer.play("idle");
        if (isAt(flight)) hit(middle);
        arrow.Active = time < (name == "bomb" ? flight : stuckUntil);
        arrow.LocalPosition = new(float.Lerp(bowAt, middle, between(0, flight, time)), height, 0);
        // Straw swings out on its legs.
        var since = time - flight;
        straw.Angle = since < 0 ? 0 : -7 * MathF.Exp(-5 * since) * MathF.Sin(since * 22);
        burst.advance(dt);
    }

    void hit(float x)
    {
        if (!GameOptions.Inst.hitFx || ArrowLook.find(name) is not { } look) return;
        var (y, size) = name switch
        {
            "bomb" => (height + 22, 130f),
            // They strike and well up from the floor.
            "lightning" or "lava" => (0, 1),
            _ => (height, 1),
        };
        burst.LocalPosition = new(x, y, 0);
        burst.play(look.Burst, size);
    }
}
