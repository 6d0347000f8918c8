using Assets.game.hero;
using Tests.S.play.stage;

namespace Tests.S.play.ui.center;

/// <summary>The player casts spells with the buttons over the battle.</summary>
public class QuickSlotTests : IDisposable
{
    const int magicArrow = 1, companions = 10001;

    readonly PlayedScene scene = new();

    public QuickSlotTests()
    {
        PlayedScene.User.clearStages(500);
        scene.stepUntil(() => PlayedScene.Progress.isInBattleState);
        scene.Test.step();
    }

    static Assets.S.play.ui.center.hero_spell_quick_slot.Bhv bar => PlayBhv.LiveUI.Center.HeroSpellQuickSlot;

    static SpellCollection spells => PlayedScene.User.hero.spells;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_tap_casts_and_uses_a_charge()
    {
        var spell = spells.find(magicArrow)!;
        var slot = Array.Find(bar.Elements, element => element.Node == bar.findElementByID(magicArrow))!;
        Assert.Equal($"{spell.charges}", slot.StackText.Text);
        Assert.False(slot.CooltimeBg.Active);

        scene.Test.tap(slot.Execute.Node);
        Assert.Equal(spell.maxCharges - 1, spell.charges);
        scene.Test.step(2);
        Assert.True(slot.CooltimeBg.Active);
        Assert.False(slot.CooltimeText.Active);

        spell.spendCharges(spell.charges);
        scene.Test.step();
        Assert.True(slot.CooltimeText.Active);
        Assert.NotEqual(Color.White, slot.Icon.Comp.Color);
    }

    [Fact]
    public void The_player_turns_the_pages_round()
    {
        Assert.True(spells.find(companions)!.isLearned);
        Assert.Null(bar.findElementByID(companions));
        scene.Test.tap(bar.NextPageButton.Node);
        Assert.Equal("2", bar.PageIdx.Text);
        Assert.NotNull(bar.findElementByID(companions));
        scene.Test.tap(bar.NextPageButton.Node);
        Assert.Equal("1", bar.PageIdx.Text);
    }

    [Fact]
    public void Pages_turn_to_the_spell_that_is_ready()
    {
        spells.setAutoPage(true);
        var front = spells.spells.First(spell => spell.quickSlot == 1);
        var back = spells.spells.First(spell => spell.quickSlot == 4);
        scene.Test.step();
        Assert.NotNull(bar.findElementByID(front.id));
        Assert.False(bar.NextPage.Active);

        front.spendCharges(front.charges);
        scene.Test.step(2);
        Assert.NotNull(bar.findElementByID(back.id));
        Assert.True(bar.SecondPageElements[0].CooltimeText.Active);
        Assert.False(bar.SecondPageElements[1].Node.Active);
    }
}
