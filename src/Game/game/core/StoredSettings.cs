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
        set
        {
            AudioSwitch.Inst.setMusicOn(value);
            save("EnableMusic", value);
        }
    }

    /// <summary>All sounds but the music.</summary>
    public static bool sound
    {
        get => flag("EnableSound");
        set
        {
            AudioSwitch.Inst.setSoundOn(value);
            save("EnableSound", value);
        }
    }

    public static bool notifications
    {
        get => flag("EnableNotification");
        set
        {
            NotificationScheduler.Inst.setNotificationsEnabled(value);
            save("EnableNotification", value);
        }
    }

    public static bool hitFx
    {
        get => flag("EnableHitFx");
        set => save("EnableHitFx", GameOptions.Inst.hitFx = value);
    }

    public static bool bowForgeSound
    {
        get => flag("EnableBowForgeSound");
        set => save("EnableBowForgeSound", GameOptions.Inst.bowForgeSound = value);
    }

    public static bool victorySound
    {
        get => flag("EnableVictorySound");
        set => save("EnableVictorySound", GameOptions.Inst.victorySound = value);
    }

    public static bool leaderboardNotice
    {
        get => flag("EnableLeaderboardNotice");
        set => save("EnableLeaderboardNotice", GameOptions.Inst.leaderboardNotice = value);
    }

    public static bool gemConfirmInShop
    {
        get => flag("UseGemConfirmInShop");
        set => save("UseGemConfirmInShop", GameOptions.Inst.gemConfirmInShop = value);
    }

    public static NoticePosition noticePosition
    {
        get => (NoticePosition)store.getInt("NotificationUIPosition");
        set => save("NotificationUIPosition", (int)(GameOptions.Inst.noticePosition = value));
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

    static void save(string key, bool value) => save(key, value ? 1 : 0);

    static void save(string key, int value)
    {
        store.setInt(key, value);
        store.save();
    }
}
