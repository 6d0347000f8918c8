using Assets.data.table;
using Assets.game.hero;
using Assets.game.stage;
using Assets.game.tables;
using Assets.game.user;
using Assets.game.user.buff;
using Assets.game.user.companion;

namespace Assets.S.play.manager;

public sealed class SpellUnlockNotifier() : ListUnlockNotifier<SpellUnlockNotifier, Spell>(UserDataHolder.user.hero.spells.spells)
{
    protected override bool isLocked(Spell item) => item.isLocked;

    protected override int idOf(Spell item) => item.id;

    protected override SpriteAssetHandle iconOf(Spell item) => item.rowHandle.icon!;

    protected override string nameOf(Spell item) => item.rowHandle.textRow?.name ?? "";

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

public sealed class BuffUnlockNotifier() : ListUnlockNotifier<BuffUnlockNotifier, Buff>(UserDataHolder.user.buffs.getBuffs())
{
    protected override bool isLocked(Buff item) => item.isLocked;

    protected override int idOf(Buff item) => item.getId();

    protected override SpriteAssetHandle iconOf(Buff item) => item.content.icon!;

    protected override string nameOf(Buff item) => item.getName();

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

public sealed class RelicUnlockNotifier() : ListUnlockNotifier<RelicUnlockNotifier, RelicSection>(UserDataHolder.user.hero.relics.relics)
{
    protected override bool isLocked(RelicSection item) => item.isLocked;

    protected override int idOf(RelicSection item) => item.id;

    protected override SpriteAssetHandle iconOf(RelicSection item) => item.info.icon!;

    protected override string nameOf(RelicSection item) => item.info.textRow?.name ?? "";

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

public sealed class SkillUnlockNotifier() : ListUnlockNotifier<SkillUnlockNotifier, Skill>(UserDataHolder.user.hero.skills.skills)
{
    protected override bool isLocked(Skill item) => item.isLocked;

    protected override int idOf(Skill item) => item.id;

    protected override SpriteAssetHandle iconOf(Skill item) => item.row.icon!;

    protected override string nameOf(Skill item) => item.row.textRow?.name ?? "";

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

public sealed class DungeonUnlockNotifier()
    : ListUnlockNotifier<DungeonUnlockNotifier, DungeonSection>(UserDataHolder.user.stage.dungeonList.dungeons)
{
    readonly SpriteAssetHandle icon = new(ResNames.questIcons + ResNames.dungeonIcon);

    protected override bool isLocked(DungeonSection item) => item.isLocked;

    protected override int idOf(DungeonSection item) => item.dungeonId;

    protected override SpriteAssetHandle iconOf(DungeonSection item) => icon;

    protected override string nameOf(DungeonSection item) => item.info.textRow?.name ?? "";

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
public sealed class HeroSkinUnlockNotifier : ListUnlockNotifier<HeroSkinUnlockNotifier, SkinSection>
{
    readonly SpriteAssetHandle icon = new(ResNames.questIcons + ResNames.skinIcon);
    readonly Ticker refreshTimer = new(1);

    public HeroSkinUnlockNotifier() : base(UserDataHolder.user.hero.skins.skins) => refreshTimer.ticked += refreshPage;

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (isAnyAwaiting) refreshTimer.update(dt);
    }

    protected override bool isLocked(SkinSection item) => item.isLocked;

    protected override int idOf(SkinSection item) => item.getKey();

    protected override SpriteAssetHandle iconOf(SkinSection item) => icon;

    protected override string nameOf(SkinSection item) => item.row.textRow?.name ?? "";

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

public sealed class CompanionUnlockNotifier()
    : ListUnlockNotifier<CompanionUnlockNotifier, Companion>(UserDataHolder.user.companions.getCompanions())
{
    readonly SpriteAssetHandle icon = new(ResNames.questIcons + ResNames.companionIcon);

    protected override bool isLocked(Companion item) => item.isLocked;

    protected override int idOf(Companion item) => item.getKindId();

    protected override SpriteAssetHandle iconOf(Companion item) => icon;

    protected override string nameOf(Companion item) => item.info.textRow?.name ?? "";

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
