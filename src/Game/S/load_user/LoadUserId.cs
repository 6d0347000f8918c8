namespace Assets.S.load_user;

/// <summary>The scene's states. The failure of a step follows it.</summary>
static class LoadUserId
{
    public const int prepare = 1, new_start = 101;
    public const int sign_in = 201, sign_in_failed = 202;
    public const int load_local = 301, load_local_failed = 302;
    public const int load_cloud = 311, load_cloud_failed = 312;
    public const int load_lvd = 321, load_lvd_failed = 322;
    public const int verify = 401, backup_failed = 402, keep_failed = 403;
    public const int save_local = 501, save_local_failed = 502;
    public const int start_play = 601, back_to_title = 701;
    public const int local_not_exist = 801, cloud_not_found = 901, invalid_user = 1001, newer_save = 1101;
}
