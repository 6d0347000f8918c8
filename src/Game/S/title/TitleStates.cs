using Assets.game.bridge;
using Assets.game.core;

namespace Assets.S.title;

public abstract class TitleState : FlowState<Bhv, ui.Bhv>;

/// <summary>Signs in first where there is a game platform.</summary>
public sealed class TitleCheckState : TitleState
{
    protected override void onBegin() => change(BridgeRegistry.Inst.authBridge == null ? TitleId.menu : TitleId.sign_in);
}

/// <summary>The player chooses, unless a notification has opened the game.</summary>
public sealed class TitleMenuState : TitleState
{
    protected override void onBegin()
    {
        if (SceneParams.openedFromNotification) change(TitleId.start);
        else ui.reset().gameStart(true).bridgeAuth(true).help(true).system(true);
    }
}

/// <summary>Signs in without a question. The menu comes after five seconds at the latest; the request may go on.</summary>
public sealed class TitleSignInState : TitleState
{
    const float longestWait = 5;

    protected override void onBegin()
    {
        ui.reset().bridgeAuth(true).help(true).system(true);
        if (BridgeRegistry.Inst.authBridge is { isSignedIn: false } auth) auth.signIn(null);
    }

    protected override void onUpdate()
    {
        if (BridgeRegistry.Inst.authBridge is not { isSigningIn: true } || getElapsed() >= longestWait) change(TitleId.menu);
    }
}

/// <summary>Leaves for the scene that loads the saved game.</summary>
public sealed class TitleStartState : TitleState
{
    protected override void onBegin()
    {
        ui.reset().help(true);
        Bhv.startLoadUser();
    }
}
