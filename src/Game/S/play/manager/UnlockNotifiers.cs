using Assets.data.table;
using Assets.game.user;

namespace Assets.S.play.manager;

public sealed class SpellUnlockNotifier() : ListUnlockNotifier<SpellUnlockNotifier>(UserDataHolder.user.hero.spells.spells.Select(static spell =>
    new Unlockable(spell.id, spell.rowHandle.icon!, () => spell.isLocked, () => spell.rowHandle.textRow?.name)))
{
    protected override void applyTitle(UnlockNotice notice, string name) => notice.spellTitle(name);

    protected override void openTarget(PlayPopup popup) =>
        popup.popupSpellWin().pageSpell().SpellPage.focusSpellObj(UserDataHolder.user.hero.spells.find(lastNoticeId));

    protected override void onBestStageRaised(long stage)
    {
        if (popup?.SpellWin is not { isShown: true, SpellPage: { isShown: true } page }) return;
        page.updateUI();
        page.List.updateUI();
    }
}

public sealed class BuffUnlockNotifier() : ListUnlockNotifier<BuffUnlockNotifier>(UserDataHolder.user.buffs.getBuffs().Select(static buff =>
    new Unlockable(buff.getId(), buff.content.icon!, () => buff.isLocked, buff.getName)))
{
    protected override void applyTitle(UnlockNotice notice, string name) => notice.buffTitle(name);

    protected override void openTarget(PlayPopup popup)
    {
        popup.popupSpellWin().pageBuff();
        popup.popupBuffPurchaseWin().buffObj(lastNoticeId);
    }

    protected override void onBestStageRaised(long stage)
    {
        if (popup?.SpellWin is not { isShown: true, BuffPage: { isShown: true } page }) return;
        page.updateUI();
        page.updateAllElementUIs();
    }
}

public sealed class RelicUnlockNotifier() : ListUnlockNotifier<RelicUnlockNotifier>(UserDataHolder.user.hero.relics.relics.Select(static relic =>
    new Unlockable(relic.id, relic.info.icon!, () => relic.isLocked, () => relic.info.textRow?.name)))
{
    protected override void applyTitle(UnlockNotice notice, string name) => notice.relicTitle(name);

    protected override void openTarget(PlayPopup popup) =>
        popup.popupSkillWin().pageRelic().RelicPage.scrollToElement(UserDataHolder.user.hero.relics.find(lastNoticeId)!);

    protected override void onBestStageRaised(long stage)
    {
        if (popup?.SkillWin is not { isShown: true, RelicPage: { isShown: true } page }) return;
        page.updateUI();
        page.updateAllElementUIs();
    }
}

public sealed class SkillUnlockNotifier() : ListUnlockNotifier<SkillUnlockNotifier>(UserDataHolder.user.hero.skills.skills.Select(static skill =>
    new Unlockable(skill.id, skill.row.icon!, () => skill.isLocked, () => skill.row.textRow?.name)))
{
    protected override void applyTitle(UnlockNotice notice, string name) => notice.skillTitle(name);

    protected override void openTarget(PlayPopup popup) =>
        popup.popupSkillWin().pageSkill().SkillPage.scrollToElement(UserDataHolder.user.hero.skills.find(lastNoticeId));

    protected override void onBestStageRaised(long stage)
    {
        if (popup?.SkillWin is not { isShown: true, SkillPage: { isShown: true } page }) return;
        page.updateUI();
        page.updateAllElementUIs();
    }
}

public sealed class DungeonUnlockNotifier() : ListUnlockNotifier<DungeonUnlockNotifier>(UserDataHolder.user.stage.dungeonList.dungeons.Select(static dungeon =>
    new Unlockable(dungeon.dungeonId, new(ResNames.questIcons + ResNames.dungeonIcon), () => dungeon.isLocked, () => dungeon.info.textRow?.name)))
{
    protected override void applyTitle(UnlockNotice notice, string name) => notice.dungeonTitle(name);

    protected override void openTarget(PlayPopup popup) =>
        popup.popupDungeonViewWin().dungeonObj(UserDataHolder.user.stage.dungeonList.dungeonById(lastNoticeId)).updateUI();

    protected override void onBestStageRaised(long stage)
    {
        if (popup?.DungeonListWin is { isShown: true } list) list.updateUIAllElements();
        if (popup?.DungeonViewWin is { isShown: true } view) view.updateUI();
    }
}

/// <summary>Skins unlock by things that no event tells of, so their open page looks again each second.</summary>
public sealed class HeroSkinUnlockNotifier : ListUnlockNotifier<HeroSkinUnlockNotifier>
{
    readonly Ticker refreshTimer = new(1);

    public HeroSkinUnlockNotifier() : base(UserDataHolder.user.hero.skins.skins.Select(static skin =>
        new Unlockable(skin.getKey(), new(ResNames.questIcons + ResNames.skinIcon), () => skin.isLocked, () => skin.row.textRow?.name))) =>
        refreshTimer.ticked += refreshPage;

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        refreshTimer.update(dt);
    }

    protected override void applyTitle(UnlockNotice notice, string name) => notice.heroSkinTitle(name);

    protected override void openTarget(PlayPopup popup)
    {
        var skin = UserDataHolder.user.hero.skins.findSkin(lastNoticeId);
        var window = popup.popupSkinWin().pageSkin();
        window.SkinPage.focusSkinObj(skin);
        window.SkinPage.List.scrollToElement(skin);
        window.updateUI();
    }

    static void refreshPage()
    {
        if (popup?.SkinWin is { isShown: true, SkinPage: { isShown: true } page }) page.updateUI();
    }
}

public sealed class CompanionUnlockNotifier() : ListUnlockNotifier<CompanionUnlockNotifier>(UserDataHolder.user.companions.getCompanions().Select(static companion =>
    new Unlockable(companion.getKindId(), new(ResNames.questIcons + ResNames.companionIcon), () => companion.isLocked, () => companion.info.textRow?.name)))
{
    protected override void applyTitle(UnlockNotice notice, string name) => notice.companionTitle(name);

    protected override void openTarget(PlayPopup popup) =>
        popup.popupCompanionViewWin().companionObj(UserDataHolder.user.companions.findCompanion(lastNoticeId)).updateUI();
}

public sealed class TownDefenseUnlockNotifier()
    : SingleUnlockNotifier<TownDefenseUnlockNotifier>(UserDataHolder.user.stage.townDefense.isLocked, "g/help/img/town_defense")
{
    protected override bool isLocked => UserDataHolder.user.stage.townDefense.isLocked;

    protected override void applyTitle(UnlockNotice notice, string name) => notice.townDefenseTitle();

    protected override void openTarget(PlayPopup popup) => popup.popupTownWin().pageTownDefense();
}

/// <summary>Only for a player who has never begun a new life.</summary>
public sealed class ReincarnationUnlockNotifier()
    : SingleUnlockNotifier<ReincarnationUnlockNotifier>(UserDataHolder.user.reincarnation is { reincarnationCount: 0, isTooEarly: true }, "g/img/soul_icon")
{
    protected override bool isLocked => UserDataHolder.user.reincarnation.isTooEarly;

    protected override void applyTitle(UnlockNotice notice, string name) => notice.reincarTitle();

    protected override void openTarget(PlayPopup popup) => popup.popupReincarWin();
}
