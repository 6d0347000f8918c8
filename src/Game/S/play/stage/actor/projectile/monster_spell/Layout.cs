using Assets.Lib.tool.bhv;
using Assets.S.play.stage.actor.projectile.monster_spell.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.projectile.monster_spell;

static class Layout
{
    [Template("play/projectile/monster_spell/energy_ball")]
    static Node energyBall()
    {
        var ball = ActorTree.build("energy_ball", new()
        {
            Children =
            [
                new StageSprite
                {
                    Name = "picture",
                    Layer = SortingLayer.StageUnit,
                    Order = 4,
                    Components = [new ActorSpriteAnimation { UseImageSize = false, Alignment = SpriteAlignment.Custom }],
                },
            ],
        });
        ball.Smooth = true;
        ball.add(new EnergyBall { CollisionSize = 36 });
        return ball;
    }
}
