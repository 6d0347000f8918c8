namespace Assets.S.quit;

/// <summary>Ends play safely: saves here, then in the cloud if the player wishes so, and ends the program.</summary>
public sealed class Bhv : FlowScene<Bhv, ui.Bhv>
{
    Bhv() : base(new ui.Bhv()) { }

    [Template("scene/quit")]
    static Node build() => new Bhv().inTheatre("quit");

    protected override void onCreate()
    {
        addState<QuitPrepareState>(QuitId.prepare);
        addState<QuitSaveLocalState>(QuitId.save_local);
        addState<QuitSaveLocalFailedState>(QuitId.save_local_failed);
        addState<QuitSignInState>(QuitId.sign_in);
        addState<QuitSignInFailedState>(QuitId.sign_in_failed);
        addState<QuitWaitRequestsState>(QuitId.wait_requests);
        addState<QuitSaveCloudState>(QuitId.save_cloud);
        addState<QuitSaveCloudFailedState>(QuitId.save_cloud_failed);
        addState<QuitExitState>(QuitId.exit);
    }
}
