using Assets.G.ui.system;
using Assets.data.table;
using Assets.S.play.ui.popup.skill_win;
using SkillWin = Assets.S.play.ui.popup.skill_win.Bhv;

namespace Tests.S.play.ui;

public class SkillWinTests
{
    const int strongArm = 101, tinOpener = 501, townStart = 3001;

    [Fact]
    public void Archery_is_learned_and_then_raised_for_gold()
    {
        using var world = new WindowWorld();
        var window = world.open<SkillWin>("skill_win");
        Assert.True(window.isArcheryPage && !window.GroupList.isShown);
        var row = window.ArcheryPage.Elements[0];
        Assert.False(row.LevelUp.Node.Active || row.Level.Node.Active || row.Multiply.Node.Active);
        world.tap(row.Learn);
        Assert.False(row.ArcheryObj.isLearned);

        world.User.wallet.addGold(100_000);
        world.tap(row.Learn);
        Assert.True(row.ArcheryObj.isLearned);
        world.tap(row.Multiply);
        Assert.Equal(said("global", 302), row.MultiplyText.Text);
        var left = world.User.wallet.getGold() - row.ArcheryObj.prices.levelUpPrice;
        world.tap(row.LevelUp);
        Assert.Equal((6, left, said("ui.skill", 10204, ("c", 6), ("m", row.ArcheryObj.maxLevel))), (row.ArcheryObj.level, world.User.wallet.getGold(), row.Level.Label.Text));

        var locked = window.ArcheryPage.Elements[1];
        Assert.True(locked.Lock.Active && !locked.Learn.Node.Active);
        var opening = locked.ArcheryObj.unlockCondition.required;
        Assert.Equal(said("ui.skill", 15001, ("v", opening)), locked.LockDesc.Label.Text);
        world.User.clearStages(opening);
        world.Test.step();
        Assert.True(!locked.Lock.Active && locked.Learn.Node.Active);
    }

    [Fact]
    public void Skills_are_shown_group_by_group()
    {
        using var world = new WindowWorld();
        var window = world.open<SkillWin>("skill_win");
        var (skills, page) = (world.User.hero.skills, window.SkillPage);
        world.tap(window.TabSkill);
        Assert.Equal(skills.skills.Count, page.Groups.Sum(group => group.Elements.Count));
        world.Test.tap(window.GroupList.Elements[2].Node);
        Assert.Equal([false, false, true, false], page.Groups.Select(group => group.isShown));

        page.scrollToElement(skills.find(townStart));
        world.wait(2);
        Assert.Equal(3, page.CurrentGroupIdx);
        Assert.True(window.GroupList.Elements[3].FocusedBg.Active && !window.GroupList.Elements[2].FocusedBg.Active);
        Assert.Equal(page.CurrentGroup!.View.MaxScroll, page.CurrentGroup.View.Scroll, 1f);

        // Each window opens again as it was left.
        world.Test.tap(window.Close!);
        window.show();
        world.Test.step();
        Assert.True(page.CurrentGroup.isShown && window.GroupList.isShown);
    }

    [Fact]
    public void A_skill_rises_for_souls_until_it_is_complete()
    {
        using var world = new WindowWorld();
        var window = world.open<SkillWin>("skill_win").pageSkill();
        world.Test.step();
        var rows = window.SkillPage.CurrentGroup!.Elements;
        var (endless, limited) = (rows.Single(row => row.SkillObj.id == strongArm), rows.Single(row => row.SkillObj.id == tinOpener));
        world.User.clearStages(limited.SkillObj.row.boundRow.unlockStage);
        world.User.wallet.addSouls(1000);
        world.tap(endless.LevelUp);
        Assert.Equal((1, said("ui.skill", 10205, ("c", 1))), (endless.SkillObj.level, endless.SimpleLevel.Label.Text));
        Assert.True(world.User.wallet.getSouls() < 1000);

        limited.SkillObj.setLevel(limited.SkillObj.maxLevel, false);
        world.Test.step();
        Assert.True(limited.MaxLevel.Active && limited.Level.Node.Active);
        Assert.False(limited.LevelUp.Node.Active || limited.Multiply.Node.Active);
    }

    [Fact]
    public void Relics_cost_gems_and_ask_first()
    {
        using var world = new WindowWorld();
        var window = world.open<SkillWin>("skill_win").pageRelic();
        world.Test.step();
        var (row, question) = (window.RelicPage.Elements[0], SystemUIMgr.Inst.useGemConfirm);
        world.User.clearStages(row.RelicObj.info.boundRow.unlockStage);
        world.Test.step();
        world.tap(row.Buy);
        Assert.False(question.isShown);

        world.User.wallet.addGems(row.RelicObj.levelUpCost.gemPrice);
        answer(row.Buy, question.No);
        Assert.False(row.RelicObj.isOwned);
        answer(row.Buy, question.Yes);
        Assert.Equal((true, 1, 0), (row.RelicObj.isOwned, row.RelicObj.level, world.User.wallet.getGems()));
        world.User.wallet.addGems(row.RelicObj.levelUpCost.levelUpGemCost);
        world.Test.step();
        answer(row.LevelUp, question.Yes);
        Assert.Equal((2, said("ui.skill", 10204, ("c", 2), ("m", row.RelicObj.maxLevel))), (row.RelicObj.level, row.Level.Label.Text));

        void answer(Assets.Lib.gui.Button button, Assets.Lib.gui.Button reply)
        {
            world.tap(button);
            world.wait(0.6f);
            world.tap(reply);
            Assert.False(question.isShown);
        }
    }

    [Theory]
    [InlineData(Language.en)]
    [InlineData(Language.kr)]
    [InlineData(Language.jp)]
    public void Every_description_fits_its_slate(Language language)
    {
        using var world = new WindowWorld(language);
        var window = world.open<SkillWin>("skill_win");
        world.User.clearStages(600);
        foreach (var skill in world.User.hero.skills.skills) skill.setLevel(Math.Min(60, skill.maxLevel - 1), true);
        foreach (var archery in world.User.hero.archery.skills)
        {
            archery.setLearnState(1);
            archery.setLevel(50, true);
        }
        List<ElementBhv> rows = [.. window.ArcheryPage.Elements, .. window.RelicPage.Elements, .. window.SkillPage.Groups.SelectMany(group => group.Elements)];
        var hero = world.User.hero;
        Assert.Equal(hero.archery.skills.Count + hero.relics.relics.Count + hero.skills.skills.Count, rows.Count);
        foreach (var row in rows)
        {
            row.updateUI();
            Assert.True(row.Desc.PrintedHeight <= 60, $"{row.Title.Text}: {row.Desc.Text}");
        }
    }
}
