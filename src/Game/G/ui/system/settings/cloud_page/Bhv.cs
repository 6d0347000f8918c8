using Assets.data.bridge;
using Assets.data.table;
using Assets.data.user;
using Assets.game.bridge;
using Assets.game.user;

namespace Assets.G.ui.system.settings.cloud_page;

/// <summary>Keeps a copy of the player's game in the cloud, or deletes it there.</summary>
public sealed class Bhv : SystemBhv
{
    const int noService = 2;
    const int notSignedIn = 41103, saving = 41211, deleting = 41212, reading = 41219;
    const int saved = 874578704, deleted = 1755580787;
    const int saveFailed = 776182072, deleteFailed = 1615857644;

    static readonly Color unavailable = new(0.5f, 0.5f, 0.5f), green = new(0, 1, 0), red = new(1, 0, 0);

    internal Bhv()
    {
        Widget slate;
        new Node
        {
            Active = false,
            Children =
            [
                Style.title(("ui", 41001, "Cloud save"), 400, 110, 18, align: TextAlign.Center, width: 400),
                InfoError = Style.text("", 400, 138, 13, align: TextAlign.Center, width: 430),
                InfoRecommand = Style.text(("ui", 41201, ""), 400, 138, 13, Ink.Soft, TextAlign.Center, 430),
                SaveButton = Style.press("row", "row_locked", new(270, 160, 120, 92), SaveIcon = Style.icon("cloud", 60, 36, 50), caption(("ui", 41101, "Save"))),
                DeleteButton = Style.press("row", "row_locked", new(410, 160, 120, 92), DeleteIcon = Style.icon("cloud_delete", 60, 36, 50), caption(("ui", 41102, "Delete"))),
                Processing = new Widget
                {
                    Box = new(270, 160, 260, 92),
                    Children = [turning(Style.icon("loading", 130, 34, 48)), ProcessingTitle = Style.title("", 130, 76, 14, align: TextAlign.Center, width: 400)],
                },
                slate = Style.slate(new(220, 266, 360, 28), MessageText = Style.title("", 180, 14, 13, align: TextAlign.Center, width: 340)),
            ],
        }.add(this);
        MessageAni = slate.add(new Animator(new Clip("idle", 1).alpha(0, 0), new Clip("show", 4).alpha([(0, 0), (0.15f, 1), (3.6f, 1), (4, 0)])));

        static Label caption(Caption caption) => Style.text(caption, 60, 74, 12, align: TextAlign.Center, width: 112);

        static Image turning(Image icon)
        {
            icon.add(new Animator(new Clip("turn", 1.2f) { Loop = true }.angle(0, -360)));
            return icon;
        }
    }

    public Label InfoError { get; }

    public Node InfoRecommand { get; }

    public Button SaveButton { get; }

    public Button DeleteButton { get; }

    public Image SaveIcon { get; }

    public Image DeleteIcon { get; }

    public Node Processing { get; }

    public Label ProcessingTitle { get; }

    public Label MessageText { get; }

    public Animator MessageAni { get; }

    static TextTableRegistry texts => GameTableRegistry.Inst.textRegistry;

    static CloudBridge? cloud => BridgeRegistry.Inst.cloudBridge;

    static bool isSignedIn => cloud is { authBridge.isSignedIn: true };

    public override void updateUI()
    {
        var ready = isSignedIn;
        InfoRecommand.Active = ready;
        InfoError.Active = !ready;
        if (!ready) InfoError.Text = (cloud == null ? texts.u070.getText(noService) : texts.u010.getText(notSignedIn)) ?? "";

        var file = cloud?.find(SaveFiles.Cloud);
        var busy = file is { isBusy: true };
        SaveButton.Node.Active = DeleteButton.Node.Active = !busy;
        Processing.Active = busy;
        if (busy) ProcessingTitle.Text = texts.u010.getText(file!.isSaving ? saving : file.isDeleting ? deleting : reading) ?? "";
        else SaveIcon.Color = DeleteIcon.Color = ready ? Color.White : unavailable;
    }

    protected override void onCreate()
    {
        SaveButton.onClick(() => start((user, client) => user.saveCloud(client, null)));
        DeleteButton.onClick(() => start((user, client) => user.deleteCloud(client, null)));
        this.updateUIOnUpdate(true);
    }

    protected override void onShown()
    {
        CloudQueryEvents.Inst.eventCloudSaved += onSaved;
        CloudQueryEvents.Inst.eventCloudDeleted += onDeleted;
    }

    protected override void onHidden()
    {
        CloudQueryEvents.Inst.eventCloudSaved -= onSaved;
        CloudQueryEvents.Inst.eventCloudDeleted -= onDeleted;
    }

    void start(Func<UserDataRoot, CloudBridge, bool> request)
    {
        if (isSignedIn && UserDataHolder.current is { } user && request(user, cloud!)) updateUI();
    }

    void onSaved(UserDataRoot user, QueryResult result) => tell(result, saved, saveFailed);

    void onDeleted(UserDataRoot user, QueryResult result) => tell(result, deleted, deleteFailed);

    void tell(QueryResult result, int success, int failure)
    {
        updateUI();
        MessageText.Text = (result.isSuccess ? texts.t210.getText(success) : texts.t220.getText(failure)) ?? "";
        MessageText.Color = result.isSuccess ? green : red;
        MessageAni.play("show");
    }
}
