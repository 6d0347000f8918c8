using Assets.game.hero;
using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.stage.actor.unit.hero;

namespace Assets.S.play.ui.center.hero_spell_quick_slot;

/// <summary>
/// The spells that the player can cast with one tap, three to a page. He turns the pages, or each column brings its
/// readiest spell forward by itself and tells below when the next one comes.
/// </summary>
public sealed class Bhv : UiBhv
{
    const int columns = Spell.SlotsPerPage;

    readonly LongValue pageNumber;
    int page;

    internal Bhv()
    {
        Elements = [.. Enumerable.Range(0, columns).Select(column => new element.Bhv(column))];
        SecondPageElements = [.. Enumerable.Range(0, columns).Select(column => new second_page.element.Bhv(column))];
        SecondPage = new("SecondPage") { Children = [.. SecondPageElements.Select(slot => slot.Node)] };
        PageIdx = Style.title("", 13, 10, 13, Ink.Bone, TextAlign.Center, 22);
        pageNumber = PageIdx.number();
        NextPageButton = Style.button(Card.step, new(186, 74, 26, 34), PageIdx, Style.piece("next", new(6, 18, 14, 14)));
        new Node("HeroSpellQuickSlot") { Children = [.. Elements.Select(slot => slot.Node), SecondPage, NextPage] }.add(this);
    }

    public element.Bhv[] Elements { get; }

    public Node NextPage => NextPageButton.Node;

    public Label PageIdx { get; }

    public Button NextPageButton { get; }

    public Node SecondPage { get; }

    public second_page.element.Bhv[] SecondPageElements { get; }

    static HeroSpellCaster? caster => PlayBhv.Inst == null ? null : PlayBhv.StageBhv.HeroObj?.spells;

    static SpellCollection saved => UserDataHolder.user.hero.spells;

    /// <summary>The button that shows the spell now, or none.</summary>
    public Node? findElementByID(int id) => Array.Find(Elements, slot => slot.SpellObj?.model.id == id)?.Node;

    public override void updateUI()
    {
        if (caster is not { } spells) return;
        var lastPage = saved.lastLearnedPage;
        if (saved.isAutoPage) showBest(spells, lastPage);
        else showPage(spells, lastPage);
    }

    protected override void onCreate()
    {
        NextPageButton.onClick(onNextPageClicked);
        this.updateUIOnUpdate(true);
    }

    void onNextPageClicked()
    {
        if (caster == null || saved.isAutoPage) return;
        if (++page > saved.lastLearnedPage) page = 0;
        updateUI();
    }

    void showPage(HeroSpellCaster spells, int lastPage)
    {
        SecondPage.Active = false;
        // The last spell of this page may have moved away, and with it the button that turns the pages.
        page = Math.Min(page, lastPage);
        for (var i = 0; i < Elements.Length; i++) Elements[i].spellObj(spells.findByQuickSlot(page, i + 1)).updateUI();
        NextPage.Active = lastPage > 0;
        if (NextPage.Active) pageNumber.set(page + 1);
    }

    void showBest(HeroSpellCaster spells, int lastPage)
    {
        NextPage.Active = false;
        SecondPage.Active = lastPage > 0;
        for (var i = 0; i < Elements.Length; i++)
        {
            var (first, second) = choose(spells, i + 1, lastPage);
            Elements[i].spellObj(first);
            SecondPageElements[i].show(second);
        }
    }

    /// <summary>A column's first spell with a charge, and the one that the player waits for next.</summary>
    static (HeroSpell? First, HeroSpell? Second) choose(HeroSpellCaster spells, int column, int lastPage)
    {
        HeroSpell? first = null, second = null;
        for (var i = 0; i <= lastPage; i++)
        {
            if (spells.findByQuickSlot(i, column) is not { model.isLearned: true } spell) continue;
            if (first == null) first = spell;
            else if (first.model.charges > 0 || spell.model.charges < 1)
            {
                if (second == null || spell.model.cooldownRemainingMs < second.model.cooldownRemainingMs) second = spell;
            }
            else (first, second) = (spell, first);
        }
        return (first, second);
    }
}
