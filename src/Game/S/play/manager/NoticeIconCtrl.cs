using Assets.game.hero;
using Assets.game.user;
using Assets.Lib.jobs;
using MainMenu = Assets.S.play.ui.bottom.main_menu.Bhv;

namespace Assets.S.play.manager;

/// <summary>
/// Keeps the badges of the menu, and those on the tabs of open windows: they say what can be done behind them. Whoever
/// shows a window or the menu asks for it too.
/// </summary>
public sealed class NoticeIconCtrl : Job
{
    const float interval = 0.2f;

    /// <summary>Tier of the skins that gems buy.</summary>
    const int gemSkin = 2;

    float refreshCountdown;

    public void refreshNoticeIcons()
    {
        if (PlayBhv.UIBhv is not { } ui || UserDataHolder.current is not { } user) return;
        var (menu, popup) = (ui.Bottom.MainMenu, ui.Popup);
        refreshBow(menu, popup.BowWin);
        refreshArrows(user.hero, menu, popup.ArrowWin);
        refreshSkills(user.hero, menu, popup.SkillWin);
        refreshSpells(user, menu, popup.SpellWin);
        refreshSkins(user, menu, popup.SkinWin);
        refreshTown(user, menu, popup.TownWin);
        refreshQuests(user, menu, popup.QuestWin);
        refreshParty(user, menu, popup.PartyWin);
        refreshDungeons(user, menu);
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        refreshCountdown -= dt;
        if (refreshCountdown > 0) return;
        refreshCountdown = interval;
        refreshNoticeIcons();
    }

    static void refreshBow(MainMenu menu, BowWin window)
    {
        var work = SingleJob<BowWorkCtrl>.instance;
        show(work is { canImproveNow: true }, menu.BowImproveNotice, window, window.TabImproveNoticeIcon);
        show(work is { canEvolveNow: true }, menu.BowEvolveNotice, window, window.TabEvolveNoticeIcon);
    }

    static void refreshArrows(HeroSection hero, MainMenu menu, ArrowWin window)
    {
        var arrows = hero.arrows.arrows;
        show(count(arrows, static arrow => arrow.canBuy || arrow.canLevelUp), menu.ArrowLevelUpNotice, window, window.TabLevelUpNoticeIcon);
        show(hero.arrows.enchanting.anyStartable(), menu.ArrowEnchantNotice, window, window.TabEnchantNoticeIcon);
        show(count(arrows, static arrow => arrow.canLegendaryUp), menu.ArrowLegendNotice, window, window.TabLegendaryNoticeIcon);
    }

    static void refreshSkills(HeroSection hero, MainMenu menu, SkillWin window)
    {
        show(count(hero.archery.skills, static skill => skill.canLearn || skill.canLevelUp), menu.ArcheryLevelUpNotice, window, window.TabArcheryNoticeIcon);
        show(count(hero.skills.skills, static skill => skill.canLevelUp), menu.SkillLevelUpNotice, window, window.TabSkillNoticeIcon);
        show(count(hero.relics.relics, static relic => relic.canBuy || relic.canLevelUp), menu.RelicLevelUpNotice, window, window.TabRelicNoticeIcon);
    }

    static void refreshSpells(GameUserData user, MainMenu menu, SpellWin window)
    {
        show(count(user.hero.spells.spells, static spell => spell.canLevelUp), menu.SpellLevelUpNotice, window, window.TabSpellNoticeIcon);
        var buffs = user.buffs.getBuffs();
        Cost? price = count(buffs, static buff => buff.content.extraRow != null && buff.isGift) > 0 ? null
            : count(buffs, static buff => buff.content.extraRow != null && buff.isForAdvert) > 0 ? Cost.advert : Cost.gem;
        menu.BuffReadyNotice.paidIn(price);
        window.TabBuffNoticeIcon.paidIn(price);
        // The page lists only these.
        show(count(buffs, static buff => buff.content.extraRow != null && buff.anyOptionPurchasable()), menu.BuffReadyNotice, window, window.TabBuffNoticeIcon);
    }

    static void refreshSkins(GameUserData user, MainMenu menu, SkinWin window)
    {
        show(count(user.hero.skins.skins, static skin => skin.tier == gemSkin && skin.canBuy), menu.SkinCanBuyNotice, window, window.TabSkinBuyNoticeIcon);
        var isNew = user.newBadges.skinNewBadges.anyNew;
        show(isNew, menu.SkinUnlockNotice);
        if (isNew) menu.SkinUnlockNotice.First?.Active = true;
    }

    static void refreshTown(GameUserData user, MainMenu menu, TownWin window)
    {
        show(user.town.canCollectTax, menu.TownTaxNotice, window, window.TabTaxIncomeNoticeIcon);
        var canReincarnate = user.town.canReincarnateTown;
        show(canReincarnate, menu.TownReincarNotice, window, window.TabReincarNoticeIcon);
        if (canReincarnate) menu.TownReincarNotice.First?.Active = user.town.townReincarnations == 0;
    }

    static void refreshQuests(GameUserData user, MainMenu menu, QuestWin window)
    {
        menu.QuestClaimNotice.paidIn(count(user.quests.quests, static quest => quest is { needsAd: false, canClaim: true }) > 0 ? null : Cost.advert);
        show(count(user.quests.quests, static quest => quest.canClaim), menu.QuestClaimNotice);
        var canClaim = user.attendance.active is { canClaim: true };
        show(canClaim ? 1 : 0, menu.AttendanceCheckNotice);
        if (window.isShown) show(canClaim, window.AttendanceCheckNoticeIcon);
    }

    static void refreshParty(GameUserData user, MainMenu menu, PartyWin window)
    {
        var forGems = user.companions.countHireable() + user.companions.countEquipmentUpgrades();
        var forSouls = user.companions.countTraitUpgrades();
        show(forGems, menu.PartyGemNotice, window, window.TabCompanionGemNoticeIcon);
        show(forSouls, menu.PartySoulNotice, window, window.TabCompanionSoulNoticeIcon);
    }

    static void refreshDungeons(GameUserData user, MainMenu menu)
    {
        var free = count(user.stage.dungeonList.dungeons, static dungeon => !dungeon.isLocked && dungeon.entryComponent.getFreeTickets() > 0);
        menu.DungeonReadyNotice.paidIn(free > 0 ? null : Cost.gem);
        show(PlayBhv.Director?.readyDungeonCount ?? 0, menu.DungeonReadyNotice);
    }

    static int count<T>(IReadOnlyList<T> items, Func<T, bool> holds)
    {
        var found = 0;
        for (var i = 0; i < items.Count; i++)
            if (holds(items[i])) found++;
        return found;
    }

    /// <summary>A tab is left as it is while its window is closed: opening it refreshes all.</summary>
    static void show(bool holds, NoticeIcon badge, PlayWindow window, NoticeIcon tab)
    {
        show(holds, badge);
        if (window.isShown) show(holds, tab);
    }

    static void show(int amount, NoticeIcon badge, PlayWindow window, NoticeIcon tab)
    {
        show(amount, badge);
        if (window.isShown) show(amount, tab);
    }

    static void show(bool holds, NoticeIcon badge)
    {
        if (holds) badge.show();
        else badge.hide();
    }

    static void show(int amount, NoticeIcon badge)
    {
        if (amount < 1) badge.hide();
        else badge.show(amount);
    }
}
