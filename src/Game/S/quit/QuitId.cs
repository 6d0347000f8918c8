namespace Assets.S.quit;

/// <summary>The scene's states. The failure of a step follows it.</summary>
static class QuitId
{
    public const int prepare = 1, save_local = 101, save_local_failed = 102;
    public const int sign_in = 201, sign_in_failed = 202;
    public const int wait_requests = 300, save_cloud = 301, save_cloud_failed = 302, exit = 999;
}
