using Assets.game.user;

namespace Ashbow;

/// <summary>The surroundings in which a single template is shown.</summary>
static class Showcase
{
    static readonly Color felt = Color.hex("3A2E45");

    public static Node build(Func<Node> template)
    {
        // Numbers come from a player who has just begun.
        if (UserDataHolder.current == null) UserDataHolder.Inst.createUserData();
        var shown = template();
        // A whole scene, or an interface with its own root, needs nothing around it.
        if (shown is Canvas || shown.find<Camera>(includeInactive: true) != null || shown.find<Canvas>(includeInactive: true) != null) return shown;

        var stage = new Node("stage")
        {
            Children = [new StageSprite { Sprite = Sprite.Plain, Color = felt, LocalScale = Camera.CanvasSize }],
        };
        var root = new Node("show") { Children = [stage, new Camera { Sees = stage }] };
        if (shown is Widget) root.addChild(new Canvas { Children = [shown] });
        else stage.addChild(shown);
        return root;
    }
}
