using Assets.game.archery;
using Assets.game.hero;
using Assets.game.user;

namespace Tests.game.hero;

public class GrowthSaveTests
{
    [Fact]
    public void What_the_hero_has_learned_works_again_after_loading()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        user.verifyDefaults();
        user.startNew();
        user.hero.skills.find(101)!.setLevel(150, false);
        user.hero.skills.find(101)!.stepSelector.selectStep(25);
        user.hero.relics.find(401)!.setOwnedState(RelicSection.Owned);
        user.hero.archery.findById(1)!.setLearnState(ArcherySkill.Active);
        user.hero.spells.find(1)!.setQuickSlot(4, QuickSlotMode.swap);
        user.hero.spells.find(1)!.spendCharges(3);

        var nextText = user.hero.skills.find(101)!.nextText;
        Assert.True(user.requestSave(101));

        var loaded = UserDataHolder.Inst.createUserData().hero;
        Assert.True(loaded.root.loadLocal(null));
        Assert.Equal((7000, 1150, 30), (loaded.bow.view.sharedFactor.secondary, loaded.statsView.critDamage.secondary, loaded.statsView.critChance.secondary));
        Assert.Equal((175, 4, 2), (loaded.skills.find(101)!.costCalculator.targetLevel, loaded.spells.find(1)!.quickSlot, loaded.spells.find(1)!.charges));
        Assert.Equal(nextText, loaded.skills.find(101)!.nextText);
    }
}
