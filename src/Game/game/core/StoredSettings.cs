namespace Assets.game.core;

/// <summary>
/// The player's settings between runs, apart from the saved game: they survive its reset and are known before it is
/// loaded. Setters also tell whoever follows the setting in the running game.
/// </summary>
public static class StoredSettings
{
    static readonly WorldValue<bool> applied = new();

    public static bool music
    {
        get => flag("EnableMusic");
        set => save("EnableMusic", value, AudioSwitch.Inst.setMusicOn);
    }

    /// <summary>All sounds but the music.</summary>
    public static bool sound
    {
        get => flag("EnableSound");
        set => save("EnableSound", value, AudioSwitch.Inst.setSoundOn);
    }

    public static bool notifications
    {
        get => flag("EnableNotification");
        set => save("EnableNotification", value, NotificationScheduler.Inst.setNotificationsEnabled);
    }

    public static bool hitFx
    {
        get => flag("EnableHitFx");
        set => save("EnableHitFx", value, static on => GameOptions.Inst.hitFx = on);
    }

    public static bool bowForgeSound
    {
        get => flag("EnableBowForgeSound");
        set => save("EnableBowForgeSound", value, static on => GameOptions.Inst.bowForgeSound = on);
    }

    public static bool victorySound
    {
        get => flag("EnableVictorySound");
        set => save("EnableVictorySound", value, static on => GameOptions.Inst.victorySound = on);
    }

    public static bool leaderboardNotice
    {
        get => flag("EnableLeaderboardNotice");
        set => save("EnableLeaderboardNotice", value, static on => GameOptions.Inst.leaderboardNotice = on);
    }

    public static bool gemConfirmInShop
    {
        get => flag("UseGemConfirmInShop");
        set => save("UseGemConfirmInShop", value, static on => GameOptions.Inst.gemConfirmInShop = on);
    }

    public static NoticePosition noticePosition
    {
        get => (NoticePosition)store.getInt("NotificationUIPosition");
        set => save("NotificationUIPosition", (int)value, static place => GameOptions.Inst.noticePosition = (NoticePosition)place);
    }

    /// <summary>The language's number; 0 while the player hasn't chosen one.</summary>
    public static int language
    {
        get => store.getInt("Language");
        set => save("Language", value);
    }

    /// <summary>The help page that the rotating help shows next. Written often, so it waits for the next save.</summary>
    public static int rotationHelpId
    {
        get => store.getInt("CurrentRotationSystemHelpID");
        set => store.setInt("CurrentRotationSystemHelpID", value);
    }

    /// <summary>Date number of the Korean terms of service that the player last confirmed.</summary>
    public static int confirmedTermsKo
    {
        get => store.getInt("ConfirmedTermsOfServiceKOVersion");
        set => store.setInt("ConfirmedTermsOfServiceKOVersion", value);
    }

    static Preferences store => World.Current.Preferences;

    /// <summary>Hands the stored values to the running game. Only the first call does anything and answers true.</summary>
    public static bool applyStoredSettings()
    {
        if (applied.Value) return false;
        applied.Value = true;
        AudioSwitch.Inst.setMusicOn(music);
        AudioSwitch.Inst.setSoundOn(sound);
        NotificationScheduler.Inst.setNotificationsEnabled(notifications);
        var options = GameOptions.Inst;
        options.hitFx = hitFx;
        options.bowForgeSound = bowForgeSound;
        options.victorySound = victorySound;
        options.leaderboardNotice = leaderboardNotice;
        options.gemConfirmInShop = gemConfirmInShop;
        options.noticePosition = noticePosition;
        return true;
    }

    static bool flag(string key) => store.getInt(key, 1) == 1;

    static void save(string key, bool value, Action<bool> apply) => save(key, value ? 1 : 0, _ => apply(value));

    /// <summary>Who hears of the change reads the new value.</summary>
    static void save(string key, int value, Action<int>? apply = null)
    {
        store.setInt(key, value);
        apply?.Invoke(value);
        store.save();
    }
}
