namespace Assets.S.play.ui.bottom.main_menu;

// The buttons and their places.
public sealed partial class Bhv
{
    internal Bhv()
    {
        // Those that are there from the start stand first, so that the row has no gap before the others come.
        Bow = button(0, "bow", ("ui.bow", 10002, "Bow"));
        Arrows = button(1, "arrows", ("ui.arrow", 1011, "Arrows"));
        Spell = button(2, "spells", ("ui.hero_spell", 9002, "Spells"));
        Skill = button(3, "skills", ("ui.skill", 2, "Skills"));
        Skin = button(4, "skins", ("ui.hero_skin", 101, "Costumes"));
        Shop = button(5, "shop", ("ui.shop", 10001, "Shop"));
        Quest = button(6, "quests", ("ui.quest", 1, "Quests"));
        Town = button(7, "town", ("ui.town", 1001, "Town"));
        Party = button(8, "party", ("ui.party", 10001, "Party"));
        Dungeon = button(9, "dungeons", ("ui.dungeon", 2, "Dungeon"));
        CloudSave = button(0, "cloud");
        Leaderboard = button(1, "ranks");
        Settings = button(2, "settings");
        BowImproveNotice = badge(Cost.gold, 1);
        BowEvolveNotice = badge(Cost.soul, 0);
        ArrowLevelUpNotice = badge(Cost.gold, 2);
        ArrowEnchantNotice = badge(Cost.soul, 1);
        ArrowLegendNotice = badge(Cost.soul, 0);
        SpellLevelUpNotice = badge(Cost.gem, 1);
        BuffReadyNotice = badge(null, 0);
        ArcheryLevelUpNotice = badge(Cost.gold, 2);
        SkillLevelUpNotice = badge(Cost.soul, 1);
        RelicLevelUpNotice = badge(Cost.gem, 0);
        SkinCanBuyNotice = badge(Cost.gem, 1);
        SkinUnlockNotice = badge(null, 0);
        TownTaxNotice = badge(null, 1);
        TownReincarNotice = badge(Cost.soul, 0);
        QuestClaimNotice = badge(null, 1);
        AttendanceCheckNotice = badge(null, 0);
        PartyGemNotice = badge(Cost.gem, 1);
        PartySoulNotice = badge(Cost.soul, 0);
        DungeonReadyNotice = badge(null, 0);
        CloudSaving = working();
        CloudSaveAllowNotice = Style.badge(null, "!", 14, -13);
        LeaderboardWorking = working();
        SettingsErrorNotice = Style.badge(null, "!", 14, -13);
        attachBadges();
        new Node("MainMenu")
        {
            Children =
            [
                new("Contents") { Children = [Bow, Arrows, Spell, Skill, Skin, Shop, Quest, Town, Party, Dungeon] },
                new("System") { Children = [CloudSave, Leaderboard, Settings] },
            ],
        }.add(this);
    }

    public Button CloudSave { get; }
    public Button Leaderboard { get; }
    public Button Settings { get; }

    public Node CloudSaving { get; }

    /// <summary>The last copy in the cloud is old.</summary>
    public Node CloudSaveAllowNotice { get; }
    public Node LeaderboardWorking { get; }
    public Node SettingsErrorNotice { get; }

    public Button Bow { get; }
    public Button Arrows { get; }
    public Button Spell { get; }
    public Button Skill { get; }
    public Button Skin { get; }
    public Button Shop { get; }
    public Button Quest { get; }
    public Button Town { get; }
    public Button Party { get; }
    public Button Dungeon { get; }

    public NoticeIcon BowImproveNotice { get; }
    public NoticeIcon BowEvolveNotice { get; }
    public NoticeIcon ArrowLevelUpNotice { get; }
    public NoticeIcon ArrowEnchantNotice { get; }
    public NoticeIcon ArrowLegendNotice { get; }
    public NoticeIcon SpellLevelUpNotice { get; }
    public NoticeIcon BuffReadyNotice { get; }
    public NoticeIcon ArcheryLevelUpNotice { get; }
    public NoticeIcon SkillLevelUpNotice { get; }
    public NoticeIcon RelicLevelUpNotice { get; }
    public NoticeIcon SkinCanBuyNotice { get; }
    public NoticeIcon SkinUnlockNotice { get; }
    public NoticeIcon TownTaxNotice { get; }
    public NoticeIcon TownReincarNotice { get; }
    public NoticeIcon QuestClaimNotice { get; }
    public NoticeIcon AttendanceCheckNotice { get; }
    public NoticeIcon PartyGemNotice { get; }
    public NoticeIcon PartySoulNotice { get; }
    public NoticeIcon DungeonReadyNotice { get; }

    void attachBadges()
    {
        (Button Button, Component[] Badges)[] all =
        [
            (Bow, [BowImproveNotice, BowEvolveNotice]), (Arrows, [ArrowLevelUpNotice, ArrowEnchantNotice, ArrowLegendNotice]),
            (Spell, [SpellLevelUpNotice, BuffReadyNotice]), (Skill, [ArcheryLevelUpNotice, SkillLevelUpNotice, RelicLevelUpNotice]),
            (Skin, [SkinCanBuyNotice, SkinUnlockNotice]), (Quest, [QuestClaimNotice, AttendanceCheckNotice]), (Town, [TownTaxNotice, TownReincarNotice]),
            (Party, [PartyGemNotice, PartySoulNotice]), (Dungeon, [DungeonReadyNotice]),
        ];
        foreach (var (button, badges) in all)
            foreach (var badge in badges) button.Node.addChild(badge.Node);
        CloudSave.Node.addChild(CloudSaving);
        CloudSave.Node.addChild(CloudSaveAllowNotice);
        Leaderboard.Node.addChild(LeaderboardWorking);
        Settings.Node.addChild(SettingsErrorNotice);
    }

    static Button button(int place, string icon, Caption caption) =>
        Style.press("menu", "menu", new(6 + 54 * place, 12, 52, 45), Style.icon(icon, 26, 15.5f, 32), Style.text(caption, 26, 38, 10, align: TextAlign.Center, width: 50));

    static Button button(int place, string icon) =>
        Style.press("system", "system", new(700 + 32 * place, 12, 30, 45), Style.icon(icon, 15, 22, 26));

    /// <summary>Up to three stand side by side, counted from the right, and none over the next button.</summary>
    static NoticeIcon badge(Cost? cost, int place) => NoticeIcon.badge(cost, 32 - (cost == null ? 19 : 16) * place, -13);

    static Node working()
    {
        var sign = Style.icon("loading", 15, 22, 24);
        sign.add(new Animator(new Clip("turn", 1.2f) { Loop = true }.angle(0, -360)));
        return sign;
    }
}
