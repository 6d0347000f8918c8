using Assets.G;
using Assets.game.core;

namespace Assets.S.launch;

/// <summary>The first scene. On a phone it waits until the screen has the resolution that the game asked for.</summary>
public sealed class Bhv : Framework.scene.Bhv<Bhv, GameGlobal>
{
    [Template("scene/launch")]
    static Node build() => new("launch") { Components = [new Bhv()] };

    protected override void onCreate() { }

    protected override void onFrame()
    {
        if (PhoneDisplay.current is { } display && (display.width, display.height) != (GlobalObj.designWidth, GlobalObj.designHeight)) return;
        World.Current.Scenes.load("title");
    }

    protected override void onRelease() { }
}
