using Assets.Framework.gui.popup;
using Assets.G.gui.sound;
using Assets.Lib.sound;

namespace Assets.S.play.ui.popup;

/// <summary>
/// Opens the play scene's windows, always together with the counters of what the player owns. Every layout whose path
/// begins with <see cref="WindowPath"/> stands here and waits to be opened.
/// </summary>
public sealed class CtrlBhv : CtrlBhv<CtrlBhv>, ILateFrame
{
    public const string WindowPath = "play/window/";

    const int skinHelp = 40001, reincarnationHelp = 10001, buffHelp = 90001;

    readonly Dictionary<Type, PlayWindow> windows = [];

    internal CtrlBhv() : base(Style.blackout())
    {
        var root = new Node("Popup") { Children = [Blackout, StatusBar = new PopupStatusBar()] };
        foreach (var path in Templates.Paths.Where(path => path.StartsWith(WindowPath)).Order()) root.addChild(Templates.find(path)!());
        root.add(this);
        Blackout.sealedBy(() => topWindow?.Close);
    }

    public PopupStatusBar StatusBar { get; }

    public StatusWin StatusWin => window<StatusWin>();
    public ArrowWin ArrowWin => window<ArrowWin>();
    public BowWin BowWin => window<BowWin>();
    public SpellWin SpellWin => window<SpellWin>();
    public SkillWin SkillWin => window<SkillWin>();
    public SkinWin SkinWin => window<SkinWin>();
    public ReincarWin ReincarWin => window<ReincarWin>();
    public OfflineGoldWin OfflineGoldWin => window<OfflineGoldWin>();
    public TownWin TownWin => window<TownWin>();
    public QuestWin QuestWin => window<QuestWin>();
    public AttendanceCheckWin AttendanceCheckWin => window<AttendanceCheckWin>();
    public ShopWin ShopWin => window<ShopWin>();
    public BuffPurchaseWin BuffPurchaseWin => window<BuffPurchaseWin>();
    public BuffShopMiniWin BuffShopMiniWin => window<BuffShopMiniWin>();
    public SelectLevelWin SelectLevelWin => window<SelectLevelWin>();
    public DungeonListWin DungeonListWin => window<DungeonListWin>();
    public DungeonViewWin DungeonViewWin => window<DungeonViewWin>();
    public DungeonRepeatCountWin DungeonRepeatCountWin => window<DungeonRepeatCountWin>();
    public PartyWin PartyWin => window<PartyWin>();
    public CompanionViewWin CompanionViewWin => window<CompanionViewWin>();
    public CompanionSelectWin CompanionSelectWin => window<CompanionSelectWin>();

    /// <summary>Made each time it is opened, because it holds a copy of every spell.</summary>
    public Func<SpellOrderWin> SpellOrderWinPf { get; } = static () => new();

    /// <summary>None while it is closed.</summary>
    public SpellOrderWin? spellOrderWinInstance { get; private set; }

    public StatusWin popupStatusWin() => open(StatusWin);

    public ArrowWin popupArrowWin() => open(ArrowWin);

    public BowWin popupBowWin(bool withShowAni)
    {
        var window = open(BowWin);
        if (withShowAni) window.playShowAni();
        return window;
    }

    public SpellWin popupSpellWin() => open(SpellWin);

    public SkillWin popupSkillWin() => open(SkillWin);

    public SkinWin popupSkinWin() => openWithHelp(SkinWin, skinHelp);

    public ReincarWin popupReincarWin() => openWithHelp(ReincarWin, reincarnationHelp);

    public OfflineGoldWin popupOfflineGold() => open(OfflineGoldWin);

    public TownWin popupTownWin() => open(TownWin);

    public QuestWin popupQuestWin() => open(QuestWin);

    public AttendanceCheckWin popupAttendanceCheckWin() => open(AttendanceCheckWin);

    public ShopWin popupShopWin() => open(ShopWin);

    public DungeonListWin popupDungeonListWin() => open(DungeonListWin);

    public PartyWin popupPartyWin() => open(PartyWin);

    public BuffPurchaseWin popupBuffPurchaseWin() => nextLayer().openWithHelp(BuffPurchaseWin, buffHelp);

    public SelectLevelWin popupSelectLevelWin() => nextLayer().open(SelectLevelWin);

    public DungeonViewWin popupDungeonViewWin() => nextLayer().open(DungeonViewWin);

    public DungeonRepeatCountWin popupDungeonRepeatCountWin() => nextLayer().open(DungeonRepeatCountWin);

    public CompanionViewWin popupCompanionViewWin() => nextLayer().open(CompanionViewWin);

    public CompanionSelectWin popupCompanionSelectWin() => nextLayer().open(CompanionSelectWin);

    public SpellOrderWin popupSpellOrderWin()
    {
        nextLayer();
        if (spellOrderWinInstance == null)
        {
            var made = SpellOrderWinPf();
            made.Node.Active = false;
            Node.addChild(made.Node);
            spellOrderWinInstance = made;
        }
        slideIn(spellOrderWinInstance);
        return spellOrderWinInstance;
    }

    void ILateFrame.lateFrame(float dt)
    {
        if (spellOrderWinInstance is not { isShown: false } closed) return;
        closed.Node.destroy();
        spellOrderWinInstance = null;
    }

    PlayWindow? topWindow
    {
        get
        {
            var open = new List<PlayWindow>();
            Node.findAll(open);
            return open.MaxBy(window => window.Depth);
        }
    }

    T open<T>(T window) where T : PlayWindow
    {
        popUpWindow(StatusBar);
        slideIn(window);
        return window;
    }

    void slideIn(PlayWindow window)
    {
        popUpWindow(window);
        SoundManager.Inst.playUi((int)UISoundID.Slide_Sharp_02);
    }

    T openWithHelp<T>(T window, int helpId) where T : PlayWindow
    {
        open(window);
        PlayBhv.Inst?.HelpTriggerCtrl.trigger(helpId);
        return window;
    }

    T window<T>() where T : PlayWindow
    {
        if (windows.TryGetValue(typeof(T), out var known)) return (T)known;
        var found = Node.find<T>(includeInactive: true) ?? throw new InvalidOperationException($"No layout below '{WindowPath}' makes a {typeof(T)}.");
        windows[typeof(T)] = found;
        return found;
    }
}
