using Assets.game.user.buff;
using Assets.game.local;
using Assets.Lib.time;
using BowWin = Assets.S.play.ui.popup.bow_win.Bhv;

namespace Tests.S.play.ui;

public class BowWinTests
{
    [Fact]
    public void The_page_that_was_left_shows_when_the_window_opens_again()
    {
        using var world = new WindowWorld();
        var window = world.open<BowWin>("bow_win");
        Assert.True(window is { isImprovePage: true, View.ImprovePage.isShown: true, View.EvolvePage.isShown: false });
        world.tap(window.TabEvolve);
        world.Test.tap(window.Close!);
        Assert.False(window.isShown);
        window.show();
        world.Test.step();
        Assert.True(window is { isEvolvePage: true, View.EvolvePage.isShown: true });
    }

    [Fact]
    public void The_method_can_be_chosen_after_five_improvements()
    {
        using var world = new WindowWorld();
        var page = world.open<BowWin>("bow_win").View.ImprovePage;
        var bow = world.User.hero.bow;
        Assert.Equal("0%", page.AtkPowPValue.Label.Text);
        world.User.wallet.addGold(1_000_000);
        improveTo(4);
        Assert.True(page.Desc.Active && !page.Method.Active && !page.Help.Active);
        improveTo(5);
        Assert.True(!page.Desc.Active && page.Method.Active && page.Help.Active);
        Assert.Equal("500% [3F5A26]+100%[-]", page.AtkPowPValueUp.Label.Text);

        var names = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            world.tap(page.MethodCurrent);
            names.Add($"{bow.getImproveMethod()} {page.MethodCurrentTitle.Label.Text}");
        }
        Assert.Equal([$"1 {said("ui.bow", 10013)}", $"2 {said("ui.bow", 10014)}", $"0 {said("ui.bow", 10012)}"], names);

        void improveTo(int level)
        {
            while (bow.getImproveLevel() < level) bow.tryImprove(null);
            world.Test.step();
        }
    }

    [Fact]
    public void The_next_bow_is_offered_until_there_is_none()
    {
        using var world = new WindowWorld();
        var window = world.open<BowWin>("bow_win");
        var (page, bow) = (window.View.EvolvePage, world.User.hero.bow);
        world.tap(window.TabEvolve);
        Assert.Equal(("2", "+1"), (page.NextEvolutionDamage.Label.Text, page.NextEvolutionDamageUp.Label.Text));
        while (!bow.isMaxEvolve)
        {
            world.User.wallet.addSouls(bow.costs.evolveCost);
            bow.tryEvolve(null);
        }
        world.Test.step();
        Assert.True(page.MaxEvolve.Active && !page.NextEvolution.Active && !page.Evolve.Active);
        Assert.Equal(said("ui.bow", 10401, ("c", bow.getMaxEvolveLevel()), ("m", bow.getMaxEvolveLevel())), page.MaxEvolveTitle.Label.Text);
    }

    [Fact]
    public void The_legendary_forge_takes_the_place_of_the_usual_one_while_it_burns()
    {
        using var world = new WindowWorld();
        var forge = world.open<BowWin>("bow_win").Forge;
        Assert.Equal(said("ui.bow", 20002, ("v", 3)), forge.Normal.CooltimeValue.Label.Text);
        var fire = world.User.buffs.findBuff(Buff.Forge)!;
        while (fire.isLocked) world.User.stage.stageProgress.clearStage(world.User.stage.stageProgress.bestStage + 1);
        world.User.wallet.addGems(100);
        Assert.True(fire.purchase(false, 2010));
        world.Test.step();
        Assert.True(forge is { Normal.isShown: false, Legendary.isShown: true });
        Assert.Equal(said("ui.bow", 20102, ("v", 1)), forge.Legendary.CooltimeValue.Label.Text);
        Assert.Equal(LocalDurationFormat.formatHms(TimeUnits.minToMs(30)), forge.Legendary.RunningTimeText.Text);
    }
}
