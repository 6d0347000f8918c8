using Assets.G;
using Assets.Lib.statemch;

namespace Assets.S;

/// <summary>A scene that leads the player on by walking through states. It begins with state 1.</summary>
public abstract class FlowScene<TSelf, TUi> : Framework.scene.Bhv<TSelf, GameGlobal>
    where TSelf : FlowScene<TSelf, TUi>
    where TUi : Component
{
    readonly StateMachine machine;

    protected FlowScene(TUi ui) => (UI, machine) = (ui, new(this));

    public TUi UI { get; }

    /// <summary>The live scene's screens.</summary>
    public static TUi UIBhv => Current.UI;

    /// <summary>None when no such scene is live.</summary>
    public static StateMachine? StateMch => Inst?.machine;

    protected override void onBegin() => machine.change(1);

    protected override void onFrame() => machine.update();

    protected override void onFixedStep(float dt) => machine.fixedUpdate(dt);

    protected override void onRelease() { }

    protected void addState<T>(int id) where T : State, new() => machine.addState<T>(id);

    /// <summary>The layout: the scene's screens before the moving theatre.</summary>
    protected Node inTheatre(string name, params Node[] more) => new(name) { Children = [.. Theatre.build(), UI.Node, .. more], Components = [this] };
}

/// <summary>A state that shows itself on the screens of its scene.</summary>
public abstract class FlowState<TScene, TUi> : State
    where TScene : FlowScene<TScene, TUi>
    where TUi : Component
{
    protected static TScene scene => FlowScene<TScene, TUi>.Current;

    protected static TUi ui => scene.UI;
}
