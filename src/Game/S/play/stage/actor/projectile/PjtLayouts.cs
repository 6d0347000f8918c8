using Assets.Lib.tool.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>What the objects of all projectiles are made of.</summary>
static class PjtLayouts
{
    public static Node body(PjtBhv view, params Node[] parts)
    {
        var projectile = ActorTree.build("projectile", new() { Children = parts });
        projectile.add(view);
        return projectile;
    }

    /// <summary>A picture in its own size, which the actor colours; without a path the view gives it one later. Projectiles fly before the units of their lane.</summary>
    public static Node picture(string? path, float x = 0)
    {
        var pictures = new ActorSpriteAnimation { UseImageSize = false, Alignment = SpriteAlignment.Custom };
        var sprite = new StageSprite { Name = "picture", X = x, Layer = SortingLayer.StageUnit, Order = 3, Components = [pictures] };
        pictures.changeSprAni(path != null && World.Current.Resources.sprite(path) is { } found ? [found] : null, 1, true);
        return sprite;
    }
}
