namespace Assets.G.ui.system;

/// <summary>
/// Holds each of the system's dialogs once. A dialog is built when it is first asked for, stands under the scene's
/// canvas and ends with it; whoever asks for one fills it and calls its <c>show</c>.
/// </summary>
public sealed class SystemUIMgr : Singleton<SystemUIMgr>
{
    readonly Dictionary<SystemUIKind, Node> dialogs = [];

    public yes_or_no.Bhv yesOrNo => getDialog<yes_or_no.Bhv>(SystemUIKind.system_yes_or_no)!;

    public yes_or_later_or_no.Bhv yesOrLaterOrNo => getDialog<yes_or_later_or_no.Bhv>(SystemUIKind.system_yes_or_later_or_no)!;

    public use_gem_confirm.Bhv useGemConfirm => getDialog<use_gem_confirm.Bhv>(SystemUIKind.system_use_gem_confirm)!;

    public error_msg_box.Bhv errorMsgBox => getDialog<error_msg_box.Bhv>(SystemUIKind.system_error_msg_box)!;

    public error_block.Bhv errorBlock => getDialog<error_block.Bhv>(SystemUIKind.system_error_block)!;

    public alert.Bhv alert => getDialog<alert.Bhv>(SystemUIKind.system_alert)!;

    public help_confirm.Bhv helpConfirm => getDialog<help_confirm.Bhv>(SystemUIKind.system_help_confirm)!;

    public report_trouble.Bhv reportTrouble => getDialog<report_trouble.Bhv>(SystemUIKind.system_report_trouble)!;

    public quit_confirm.Bhv quitConfirm => getDialog<quit_confirm.Bhv>(SystemUIKind.system_quit_confirm)!;

    public save_and_quit.Bhv saveAndQuit => getDialog<save_and_quit.Bhv>(SystemUIKind.system_save_and_quit)!;

    public confirm.Bhv confirm => getDialog<confirm.Bhv>(SystemUIKind.system_confirm)!;

    public settings.Bhv settings => getDialog<settings.Bhv>(SystemUIKind.system_settings)!;

    public gem_or_ads.Bhv gemOrAds => getDialog<gem_or_ads.Bhv>(SystemUIKind.system_gem_or_ads)!;

    public fps_count.Bhv fpsCount => getDialog<fps_count.Bhv>(SystemUIKind.system_fps_count)!;

    public leaderboard.Bhv leaderboard => getDialog<leaderboard.Bhv>(SystemUIKind.leaderboard)!;

    public terms_of_service_ko.Bhv termsOfServiceKO => getDialog<terms_of_service_ko.Bhv>(SystemUIKind.system_terms_of_service_ko)!;

    /// <summary>The dialog's part of this class, or none.</summary>
    public T? getDialog<T>(SystemUIKind kind) where T : class =>
        (find(kind) ?? createDialog(kind)).get<T>();

    /// <summary>Doesn't build the dialog.</summary>
    public bool isShown(SystemUIKind kind) => find(kind) is { ActiveInHierarchy: true };

    /// <summary>A dialog covers the scene; the count of frames doesn't.</summary>
    public bool isAnyShown
    {
        get
        {
            foreach (var (kind, dialog) in dialogs)
                if (kind != SystemUIKind.system_fps_count && dialog is { IsDestroyed: false, ActiveInHierarchy: true }) return true;
            return false;
        }
    }

    /// <summary>Builds a dialog before it is needed; false when it exists.</summary>
    public bool preload(SystemUIKind kind)
    {
        if (find(kind) != null) return false;
        createDialog(kind);
        return true;
    }

    /// <summary>Shows a dialog as it is. The callbacks go on listening afterwards.</summary>
    public T? showWith<T>(SystemUIKind kind, Action onShow, Action onHide) where T : UiBhv
    {
        if (getDialog<T>(kind) is not { } dialog) return null;
        dialog.onShow(onShow).onHide(onHide).show();
        return dialog;
    }

    /// <summary>None for a dialog that has ended with its scene, shown or not.</summary>
    Node? find(SystemUIKind kind) => dialogs.TryGetValue(kind, out var dialog) && !dialog.IsDestroyed ? dialog : null;

    Node createDialog(SystemUIKind kind)
    {
        var path = $"g/ui_imp/{kind}/Obj";
        var template = World.Current.Resources.template(path) ?? throw new InvalidOperationException($"There is no template '{path}'.");
        var canvas = World.Current.Scenes.find<Canvas>() ?? throw new InvalidOperationException($"The scene has no canvas for '{path}'.");
        var dialog = template();
        dialog.Name = path;
        dialog.Active = false;
        dialog.setParent(canvas);
        if (dialog is Panel panel) panel.Depth += (int)kind;        // two of one level must not lie between each other
        return dialogs[kind] = dialog;
    }
}
