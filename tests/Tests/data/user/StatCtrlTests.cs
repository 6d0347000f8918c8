using Assets.data.user;

namespace Tests.data.user;

public class StatCtrlTests
{
    [Fact]
    public void Contributions_follow_the_life_of_their_section()
    {
        using var world = new TestWorld();
        var user = new TestUser();
        var hero = new Hero();
        var stats = new StatCtrl<Hero>(hero);
        var changes = 0;
        stats.eventNodeChanged += _ => changes++;
        var bonus = stats.addModifier<int>(value => value + hero.saved.level.value);
        Assert.Equal(15, bonus.transformSecondary(10));

        user.shop.own(1, hero);
        Assert.Equal(1, changes);                 // the start
        var bytes = new MemoryStream();
        user.save(new BinaryWriter(bytes));
        bytes.Position = 0;
        user.load(new BinaryReader(bytes));
        Assert.Equal(3, changes);                 // itself and its children

        user.dispose();
        Assert.Equal(10, bonus.transformPrimary(10));
        stats.refresh();
        Assert.Equal(3, changes);

        var other = new Hero();
        stats.setOwner(other);
        stats.addModifier<int>(null);
        new TestUser().shop.own(1, other);
        Assert.Equal(4, changes);
    }
}
