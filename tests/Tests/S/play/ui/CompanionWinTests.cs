using Assets.game.user.companion;
using Assets.G.ui.system;
using CompanionViewWin = Assets.S.play.ui.popup.companion_view_win.Bhv;

namespace Tests.S.play.ui;

public sealed class CompanionWinTests : IDisposable
{
    readonly WindowWorld world = new();
    readonly CompanionViewWin window;

    public CompanionWinTests() => window = world.open<CompanionViewWin>("companion_view_win");

    IReadOnlyList<Companion> companions => world.User.companions.getCompanions();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_companion_is_hired_for_gems_after_a_question()
    {
        var (page, companion) = (window.InfoPage, companions[0]);
        Assert.Same(companion, window.CompanionObj);
        Assert.Equal($"{companion.getHireCost()}", page.HireGemValue.Text);
        world.tap(page.HireButton);
        Assert.False(SystemUIMgr.Inst.useGemConfirm.isShown);

        world.User.wallet.addGems(companion.getHireCost() + 50);
        world.Test.step();
        Assert.True(window.TabCanHireNoticeIcon.isShown);
        world.tap(page.HireButton);
        Assert.False(companion.isHired);
        sayYes(SystemUIMgr.Inst.useGemConfirm);
        Assert.Equal((true, 50), (companion.isHired, world.User.wallet.getGems()));
        Assert.True(page.Exp.Active && !page.HireButton.Node.Active && !window.TabCanHireNoticeIcon.isShown);
    }

    [Fact]
    public void A_reincarnation_costs_souls_and_the_level_and_keeps_the_choice()
    {
        var (page, companion) = (window.TraitPage, companions[0]);
        hire(companion);
        world.User.wallet.addSouls(1_000_000);
        world.tap(window.TabTrait);
        var row = page.traits.Rows[0];
        world.Test.tap(row.Node);
        companion.levelUp(28);
        world.tap(page.Reincarnate);                // at level 29
        Assert.False(SystemUIMgr.Inst.yesOrNo.isShown);

        companion.levelUp(1);
        world.tap(page.Reincarnate);
        Assert.Equal(said("ui.companion", 1031001, ("a", row.TraitObj.info.textRow!.name), ("v", row.SoulValue.Text)), SystemUIMgr.Inst.yesOrNo.Title.Label.Text);
        sayYes(SystemUIMgr.Inst.yesOrNo);
        Assert.Equal((1, 1), (row.TraitObj.getLevel(), companion.getLevel()));
        Assert.True(row.isSelected && row.SelectedBg.Active);
        Assert.Equal(said("ui.companion", 1030001, ("v", 1)), page.ReincarCount.Label.Text);
    }

    [Fact]
    public void A_page_follows_the_companion_and_its_list_stays_where_it_was_left()
    {
        var page = window.TraitPage;
        world.tap(window.TabTrait);
        world.Test.tap(page.traits.Rows[0].Node);
        page.ListView.Scroll = 120;
        world.Test.step();
        window.companionObj(companions[1]);
        Assert.Equal(companions[1].traits.getTraits(), page.traits.Rows.Select(row => row.TraitObj));
        Assert.Equal((0f, null), (page.ListView.Scroll, page.SelectedObj));
        window.companionObj(companions[0]);
        Assert.Equal(120f, page.ListView.Scroll);

        // The others catch up when they are shown.
        window.companionObj(companions[2]);
        world.tap(window.TabInfo);
        Assert.Equal(companions[2].skills.getSkills(), window.InfoPage.skills.Rows.Select(row => row.SkillObj));
        Assert.Equal(said("ui.companion", 10001, ("v", companions[2].unlockCondition.required)), window.InfoPage.LockDesc.Label.Text);
    }

    [Fact]
    public void Rows_make_room_for_a_description_that_grows()
    {
        var rows = window.InfoPage.skills.Rows;
        var gap = rows[0].Node.Y - ((Widget)rows[0].Node).Height - rows[1].Node.Y;
        rows[0].DescText.Width = 120;
        world.Test.step();
        Assert.True(((Widget)rows[0].Node).Height > 200);
        Assert.Equal(gap, rows[0].Node.Y - ((Widget)rows[0].Node).Height - rows[1].Node.Y, 0.01f);
    }

    [Fact]
    public void The_hourglass_tells_the_way_to_the_next_level()
    {
        var companion = companions[0];
        hire(companion);
        world.User.wallet.addGems(1000);
        world.tap(window.TabEquip);
        var row = window.EquipPage.pieces.Rows[0];
        var progress = row.get<Assets.S.play.ui.popup.companion_view_win.equip_page.element.auto_levelup.Bhv>()!;
        Assert.False(progress.NextLevel.Active);
        world.tap(row.BuyButton);
        sayYes(SystemUIMgr.Inst.useGemConfirm);
        Assert.True(row.Equipped.Active && progress.NextLevel.Active);
        Assert.Equal(said("ui.companion", 1010001, ("c", 1), ("m", 30)), progress.NextLevelCurrent.Label.Text);

        companion.levelUp(30);
        world.Test.step();
        Assert.Equal(1f, progress.NextLevelBar.Fill);
        Assert.False(progress.NextLevelRemainTime.Node.Active || progress.NextLevelRemainTimePending.Active);
    }

    void hire(Companion companion)
    {
        world.User.wallet.addGems(companion.getHireCost());
        Assert.True(companion.hire(null));
    }

    void sayYes(Assets.G.ui.system.yes_or_no.Bhv question)
    {
        Assert.True(question.isShown);
        world.wait(0.6f);
        world.tap(question.Yes);
        Assert.False(question.isShown);
    }
}
