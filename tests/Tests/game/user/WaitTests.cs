using Assets.game.user;
using Tests.Lib.time;
using Tests.S.play.monkey;

namespace Tests.game.user;

/// <summary>All that takes time outside of fights, with a server whose answers are awaited for a while.</summary>
public class WaitTests
{
    [Fact]
    public void Nothing_is_over_before_the_server_has_told_when_it_began()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        var user = TestPlayer.createWithGameTables();
        server.pass(TimeSpan.Zero);
        user.enrich(isVeteran: true);
        user.town.addPopulation(10);
        play();

        var (arrow, mine, spell) = (user.hero.arrows.findArrow(1)!, user.stage.dungeonList.dungeonById(900001)!.entryComponent, user.hero.spells.find(10001)!);
        var (daily, calendar) = (user.quests.quests.Single(quest => quest.getKey() == 2), user.attendance.active!);
        var companion = user.companions.getCompanions()[0];
        Assert.True(user.hero.arrows.enchanting.startEnchant(arrow.enchants.enchants[0], null));
        Assert.True(companion.equipment.hourglass!.buy(null) && daily.claim(null) && user.town.collectTax(null) && spell.cast((ref int _) => true));
        while (mine.getFreeTickets() > 0) Assert.True(mine.enter(null));
        play();
        Assert.Equal((0, 1L, false, false, false, false, false), now());

        server.pass(TimeSpan.Zero);
        server.pass(TimeSpan.FromDays(5));
        play();
        Assert.Equal((1, 30L, true, true, true, true, true), now());

        (int, long, bool, bool, bool, bool, bool) now() =>
            (arrow.enchants.enchants[0].level, companion.getLevel(), daily.canClaim, user.town.canCollectTax, spell.charges > 0, mine.getFreeTickets() > 0, calendar.canClaim);

        void play()
        {
            for (var i = 0; i < 50; i++)
            {
                UserDataHolder.Inst.fixedStep(GameTime.FixedStep);
                UserDataHolder.Inst.frame();
                user.companions.tickAutoLevel();
                user.hero.arrows.enchanting.checkCompletion();
            }
        }
    }
}
