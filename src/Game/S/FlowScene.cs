using Assets.G;
using Assets.Lib.statemch;

namespace Assets.S;

/// <summary>A scene with screens over its picture.</summary>
public abstract class UiScene<TSelf, TUi>(TUi ui) : Framework.scene.Bhv<TSelf, GameGlobal>
    where TSelf : UiScene<TSelf, TUi>
    where TUi : Component
{
    public TUi UI { get; } = ui;

    /// <summary>The live scene's screens.</summary>
    public static TUi UIBhv => Current.UI;

    protected override void onCreate() { }

    protected override void onFrame() { }

    protected override void onRelease() { }

    /// <summary>The layout: the scene's screens before the moving theatre.</summary>
    protected Node inTheatre(string name, params Node[] more) => new(name) { Children = [.. Theatre.build(), UI.Node, .. more], Components = [this] };
}

/// <summary>A scene that leads the player on by walking through states. It begins with state 1.</summary>
public abstract class FlowScene<TSelf, TUi> : UiScene<TSelf, TUi>
    where TSelf : FlowScene<TSelf, TUi>
    where TUi : Component
{
    readonly StateMachine machine;

    protected FlowScene(TUi ui) : base(ui) => machine = new(this);

    /// <summary>None when no such scene is live.</summary>
    public static StateMachine? StateMch => Inst?.machine;

    protected override void onBegin() => machine.change(1);

    protected override void onFrame() => machine.update();

    protected override void onFixedStep(float dt) => machine.fixedUpdate(dt);

    protected void addState<T>(int id) where T : State, new() => machine.addState<T>(id);
}

/// <summary>A state that shows itself on the screens of its scene.</summary>
public abstract class FlowState<TScene, TUi> : State
    where TScene : FlowScene<TScene, TUi>
    where TUi : Component
{
    protected static TScene scene => FlowScene<TScene, TUi>.Current;

    protected static TUi ui => scene.UI;
}
