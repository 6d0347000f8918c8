using Assets.data.user;
using Assets.game.hero;
using Assets.game.quest;
using Assets.game.stage;
using Assets.game.user.attendance;
using Assets.game.user.buff;
using Assets.game.user.companion;
using Assets.game.user.shop;
using Assets.game.user.wallet;
using Assets.Lib.time;

namespace Assets.game.user;

/// <summary>All that a player has. Its sections build, start and save in the order in which they stand here.</summary>
public sealed partial class GameUserData : UserDataRoot
{
    /// <summary>Seconds between two saves that the game itself asks for.</summary>
    const float saveInterval = 60;

    // Seconds after which each backup is made anew: the oldest one goes back three quarters of an hour.
    static readonly int[] backupAges = [10, 37, 81, 169, 345, 697, 1401, 2809];

    float saveCooldown;

    public GameUserData()
    {
        saveInfo = createData<SaveInfoRecord>();
        wallet = own(SectionKey.Wallet, new Wallet());
        hero = own(SectionKey.Hero, new HeroSection());
        stage = own(SectionKey.Stage, new StageGroupSection());
        town = own(SectionKey.Town, new TownSection());
        quests = own(SectionKey.Quests, new QuestBook());
        attendance = own(SectionKey.Attendance, new AttendanceList());
        reincarnation = own(SectionKey.Reincarnation, new ReincarnationSection());
        tutorial = own(SectionKey.Tutorial, new TutorialSection());
        companions = own(SectionKey.Companions, new CompanionSection());
        shop = own(SectionKey.Shop, new ShopSection());
        buffs = own(SectionKey.Buffs, new BuffList());
        newBadges = own(SectionKey.NewBadges, new NewBadgeSection());
        helpTips = own(SectionKey.HelpTips, new HelpTipsSection());
        statistics = own(SectionKey.Statistics, new StatisticsSection());
        ratePrompt = own(SectionKey.RatePrompt, new RatePromptSection());
        cloudReminder = own(SectionKey.CloudReminder, new CloudSaveReminder());
        userStatus = own(SectionKey.UserStatus, new UserStatusSection());
        rewardScaler = new(this);
        setWantsTick(true);
        Log.desc(377569655, false, 101, nameof(GameUserData));
        Log.desc(377569655, false, 102, nameof(SectionKey));
    }

    internal static int BackupCount => backupAges.Length;

    /// <summary>The player ends the game: what he has earned is paid now or never.</summary>
    public event Callback? leaving;

    public SaveInfoRecord saveInfo { get; }
    public Wallet wallet { get; }
    public HeroSection hero { get; }
    public StageGroupSection stage { get; }
    public TownSection town { get; }
    public QuestBook quests { get; }
    public AttendanceList attendance { get; }
    public ReincarnationSection reincarnation { get; }
    public TutorialSection tutorial { get; }
    public CompanionSection companions { get; }
    public ShopSection shop { get; }
    public BuffList buffs { get; }
    public NewBadgeSection newBadges { get; }
    public HelpTipsSection helpTips { get; }
    public StatisticsSection statistics { get; }
    public RatePromptSection ratePrompt { get; }
    public CloudSaveReminder cloudReminder { get; }
    public UserStatusSection userStatus { get; }

    public RewardScaler rewardScaler { get; }

    /// <summary>It has been on the stage since it was loaded.</summary>
    public bool wasPlayed { get; set; }

    /// <summary>In a dungeon, which doesn't go on after the next start.</summary>
    public bool isOnRun { get; set; }

    public override uint dataVersion => 3001;

    public long playStartTicks => saveInfo.playStartTicks.value;

    /// <summary>A tree that failed to start never counts as a player's data.</summary>
    public override bool isValid => base.isValid && lifeState == LifeState.started && userStatus.isValid;

    /// <summary>
    /// Saves now, if it can. The game itself tries once a minute at most; the answer to what comes sooner is false
    /// without a word.
    /// </summary>
    public bool requestSave(int reason)
    {
        const int refused = 117535;
        if (localSaveQuery.check(this) is not ResultCode.Success and var code)
        {
            Log.warning(refused, false, 0, code);
            return false;
        }
        if (SaveReason.isRoutine(reason) && saveCooldown > 0) return false;
        if (localSaveQuery.isRunning)
        {
            Log.warning(refused, false, 1);
            return false;
        }
        saveInfo.lastSaveRequestTicks.value = TimeUnits.nowTicks;
        saveInfo.lastSaveReason.value = reason;
        saveCooldown = saveInterval;        // also when it fails, or a full disk would be tried in every step
        if (saveLocal(null)) return true;
        Log.error(refused, false, 2);
        return false;
    }

    /// <summary>Saves what there is to save, without waiting for the screens that lead out.</summary>
    public void saveOnLeaving()
    {
        leaving?.Invoke();
        if (!saveLocked) requestSave(SaveReason.Left);
    }

    /// <summary>The window was minimised.</summary>
    public void pause() => stage.pause();

    public void resume() => stage.resume();

    protected override void onBuild()
    {
        base.onBuild();
        foreach (var seconds in backupAges) localSaveQuery.addBackupSlot(seconds);
    }

    protected override void onNewStarted() => saveInfo.playStartTicks.value = TimeUnits.nowTicks;

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        if (saveCooldown > 0) saveCooldown = Math.Max(saveCooldown - dt, 0);
    }
}
