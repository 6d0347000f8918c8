using Assets.game.hero;
using Assets.game.user;

namespace Tests.game.hero;

public sealed class SkinTests : IDisposable
{
    readonly TestWorld world = new();
    readonly PackedContent content = PackedContent.beside();
    readonly GameUserData user;

    public SkinTests()
    {
        world.World.Resources.Content = content;
        user = TestPlayer.create(tables => tables
            .add("d020", "id | name | tier\n1 | hero | 0\n101 | lantern_keeper | 1\n103 | acorn_knight | 1\n104 | fox | 1")
            .addText("t030", "id | name.en\n1 | Archer\n101 | Keeper\n103 | Knight\n104 | Fox"));
    }

    SkinCollectionSection skins => user.hero.skins;

    public void Dispose()
    {
        world.Dispose();
        content.Dispose();
    }

    [Fact]
    public void The_thousandth_stage_brings_a_skin_with_its_bonus_and_badge()
    {
        var knight = skins.findSkin(103)!;
        var badges = user.newBadges.skinNewBadges;
        Assert.Equal((1, true, false), (skins.selected!.getKey(), knight.isLocked, knight.select()));
        Assert.Equal((false, 20, 0), (badges.findBadge(103)!.isUnseen, skins.bonus.goldGain(knight), skins.bonus.goldPermille));

        clear(1000);
        Assert.True(knight.isOwned);
        Assert.Equal((1020, 1020), (user.hero.statsView.goldGainMultiplier.secondary, user.hero.statsView.soulGainMultiplier.secondary));
        Assert.Equal((true, true, false), (badges.findBadge(103)!.isUnseen, badges.markSeen(103), badges.markSeen(103)));

        var worn = 0;
        skins.selectedChanged += skin => worn = skin.getKey();
        Assert.True(knight.select());
        Assert.Equal((103, true), (worn, knight.row.skinDefinition != null));
        Assert.Null(skins.findSkin(1)!.row.skinDefinition);
        Assert.Equal(1101, knight.buyCheck);
    }

    void clear(int stages)
    {
        for (var stage = 1; stage <= stages; stage++) user.stage.stageProgress.clearStage(stage);
    }
}
