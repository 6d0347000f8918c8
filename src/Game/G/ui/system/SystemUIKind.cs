namespace Assets.G.ui.system;

/// <summary>The system's dialogs. The names are parts of the paths of their templates.</summary>
public enum SystemUIKind
{
    none,
    system_fps_count,
    system_yes_or_no,
    system_yes_or_later_or_no,
    system_use_gem_confirm,
    system_error_msg_box,
    system_error_block,
    system_alert,
    system_help_confirm,
    system_report_trouble,
    system_settings,
    system_quit_confirm,
    system_save_and_quit,
    system_confirm,
    system_gem_or_ads,
    system_terms_of_service_ko,
    leaderboard,
}
