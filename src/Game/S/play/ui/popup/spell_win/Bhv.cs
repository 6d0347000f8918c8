using Assets.game.hero;
using Assets.game.tables;
using Assets.game.user;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.spell_win;

/// <summary>The hero's spells, which rise for gems, and the buffs.</summary>
public sealed class Bhv : TabbedWindow
{
    Bhv()
    {
        WindowFrame.large(("ui.hero_spell", 9002, "Spells"), hasTabs: true, [Motion.levelUp("SpellPage/Detail")],
            TabSpell = TapBhv.tab(("ui.hero_spell", 9002, "Spells"), 0, TabSpellNoticeIcon = NoticeIcon.badge(Cost.gem, 84, 0)),
            TabBuff = TapBhv.tab(("ui.hero_spell", 9003, "Buffs"), 1, TabBuffNoticeIcon = NoticeIcon.badge(null, 84, 0)),
            SpellPage = new spell_page.Bhv(),
            BuffPage = new buff_page.Bhv()).add(this);
    }

    public TapBhv TabSpell { get; }
    public TapBhv TabBuff { get; }

    public NoticeIcon TabSpellNoticeIcon { get; }
    public NoticeIcon TabBuffNoticeIcon { get; }

    public spell_page.Bhv SpellPage { get; }
    public buff_page.Bhv BuffPage { get; }

    public bool isSpellPage => currentPage == SpellPage;

    public bool isBuffage => currentPage == BuffPage;

    internal static SpellCollection spells => UserDataHolder.user.hero.spells;

    protected override (TapBhv, UiBhv)[] pages => [(TabSpell, SpellPage), (TabBuff, BuffPage)];

    [Template("play/window/spell_win")]
    static Node layout() => new Bhv();

    public Bhv pageSpell() => showPage(this, SpellPage);

    public Bhv pageBuff() => showPage(this, BuffPage);

    public void playLevelUpAni() => conAni.play("levelUp");

    /// <summary>Says at which stage a thing opens. Other conditions leave the label as it is.</summary>
    public static void makeContentsLockDesc(FormatLabel label, UnlockCondition condition) => StageLockCaption.fill(label, condition, "ui.hero_spell", 1002);
}
