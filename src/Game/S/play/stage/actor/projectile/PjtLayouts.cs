using Assets.Lib.tool.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>What the objects of all projectiles are made of.</summary>
static class PjtLayouts
{
    /// <summary>The tree that every actor has, with its parts.</summary>
    public static Node body(PjtBhv view, params Node[] parts) => new("projectile")
    {
        Components = [view],
        Children = [new("root") { Children = [new("model") { Children = [new("skeleton") { Children = parts }] }] }],
    };

    /// <summary>A picture in its own size, which the actor colours; without a path the view gives it one later. Projectiles fly before the units of their lane.</summary>
    public static Node picture(string? path, float x = 0)
    {
        var pictures = new ActorSpriteAnimation { UseImageSize = false, Alignment = SpriteAlignment.Custom };
        var sprite = new StageSprite { Name = "picture", X = x, Layer = SortingLayer.StageUnit, Order = 3, Components = [pictures] };
        pictures.changeSprAni(path != null && World.Current.Resources.sprite(path) is { } found ? [found] : null, 1, true);
        return sprite;
    }
}
