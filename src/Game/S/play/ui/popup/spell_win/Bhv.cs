using Assets.game.hero;
using Assets.game.tables;
using Assets.game.user;
using Assets.S.play.ctrl;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.spell_win;

/// <summary>The hero's spells, which rise for gems, and the buffs.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip levelUp = new Clip("levelUp", 0.35f)
        .at("SpellPage/Title").scale([(0, 1), (0.08f, 1.12f, Ease.Out), (0.22f, 1, Ease.InOut)])
        .at("SpellPage/Flash").color(Color.hex("FFE9A8D0"), Color.hex("FFE9A800"));

    public required TapBhv TabSpell { get; init; }
    public required TapBhv TabBuff { get; init; }

    public required NoticeIcon TabSpellNoticeIcon { get; init; }
    public required NoticeIcon TabBuffNoticeIcon { get; init; }

    public required spell_page.Bhv SpellPage { get; init; }
    public required buff_page.Bhv BuffPage { get; init; }

    public bool isSpellPage => currentPage == SpellPage;

    public bool isBuffage => currentPage == BuffPage;

    internal static SpellCollection spells => UserDataHolder.current!.hero.spells;

    /// <summary>None while the window is shown alone.</summary>
    internal static NoticeCtrl? notices => PlayBhv.Inst?.NoticeCtrl;

    protected override (TapBhv, UiBhv)[] pages => [(TabSpell, SpellPage), (TabBuff, BuffPage)];

    [Template("play/window/spell_win")]
    static Node layout()
    {
        TapBhv spell, buff;
        NoticeIcon canLevelUp, canStart;
        spell_page.Bhv spellPage;
        buff_page.Bhv buffPage;
        var window = WindowFrame.large(("ui.hero_spell", 9002, "Spells"), hasTabs: true, [levelUp],
            spell = TapBhv.tab(("ui.hero_spell", 9002, "Spells"), 0, canLevelUp = NoticeIcon.badge(Cost.gem, 84, 0)),
            buff = TapBhv.tab(("ui.hero_spell", 9003, "Buffs"), 1, canStart = NoticeIcon.badge(null, 84, 0)),
            spellPage = spell_page.Bhv.layout(),
            buffPage = buff_page.Bhv.layout());
        window.add(new Bhv
        {
            TabSpell = spell, TabBuff = buff, TabSpellNoticeIcon = canLevelUp, TabBuffNoticeIcon = canStart,
            SpellPage = spellPage, BuffPage = buffPage,
        });
        return window;
    }

    public Bhv pageSpell() => showPage(this, SpellPage);

    public Bhv pageBuff() => showPage(this, BuffPage);

    public void playLevelUpAni() => conAni.play("levelUp");

    /// <summary>Says at which stage a thing opens. Other conditions leave the label as it is.</summary>
    public static void makeContentsLockDesc(FormatLabel label, UnlockCondition condition) => StageLockCaption.fill(label, condition, "ui.hero_spell", 1002);
}
