using Assets.game.hero;
using Assets.game.user;
using Tests.Lib.time;

namespace Tests.game.hero;

public class SpellTests
{
    [Theory]
    [InlineData(1, 5, "100% 2s 10s", "100%(+25%) 2s 10s (charges +1)")]
    [InlineData(2, 1, "300%", "300%(+50%)")]
    [InlineData(103, 1, "3s", "3s(+0.5s)")]
    [InlineData(10001, 1, "2m", "2m(+2m)")]
    public void Each_kind_has_its_numbers(int id, int charges, string now, string next)
    {
        using var world = new TestWorld();
        var spell = TestPlayer.create(HeroTables.add).hero.spells.find(id)!;
        Assert.Equal((charges, true), (spell.charges, spell.isFull));
        Assert.Equal((now, next), (HeroTables.values(spell.currentText), HeroTables.values(spell.nextText)));
    }

    [Fact]
    public void Charges_come_back_while_the_game_runs()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var arrow = (ArrowSpell)user.hero.spells.find(1)!;
        Assert.True(arrow.spendCharges(4));
        Assert.False(arrow.spendCharges(4));
        pass(user, 12);
        Assert.Equal((2, 2000), (arrow.charges, arrow.rechargeElapsedMs));
        arrow.creditRecharge(15_000);
        Assert.Equal((3, 3000, 0.3f), (arrow.charges, arrow.cooldownRemainingMs, arrow.cooldownRatio));
        arrow.creditRecharge(1_000_000);
        Assert.Equal((5, 0, false), (arrow.charges, arrow.rechargeElapsedMs, arrow.isRecharging));
    }

    [Fact]
    public void A_cast_works_for_its_time_and_a_failed_one_costs_its_charge()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var arrow = user.hero.spells.find(1)!;
        Assert.False(arrow.cast((ref int ms) => false));
        Assert.Equal((4, 0), (arrow.charges, arrow.castCount));

        var changes = 0;
        arrow.changed += _ => changes++;
        Assert.True(arrow.cast((ref int ms) => (ms = 3000) > 0));
        Assert.False(arrow.canCast);
        pass(user, 1.5f);
        Assert.Equal((1500, 0.5f), (arrow.activeRemainingMs, arrow.activeRatio));
        pass(user, 1.5f);
        Assert.Equal((false, 2, 1), (arrow.isActive, changes, user.statistics.get(PlayCount.spellCasts)));
    }

    [Fact]
    public void The_long_spell_comes_back_while_the_game_is_closed()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        server.pass(TimeSpan.Zero);
        var user = TestPlayer.create(HeroTables.add);
        var spell = user.hero.spells.find(10001)!;
        Assert.True(spell.cast((ref int ms) => true));
        Assert.Equal(120_000, spell.activeRemainingMs);
        server.pass(TimeSpan.Zero);
        server.pass(TimeSpan.FromMinutes(59));
        pass(user, 0.015f);
        Assert.Equal(0, spell.charges);
        server.pass(TimeSpan.FromMinutes(1));
        pass(user, 0.015f);
        Assert.Equal((1, false), (spell.charges, spell.isRecharging));

        // With room for more, what is left of an hour counts for the next charge.
        spell.stats.maxCharges.addModifier(_ => 5);
        pass(user, 0.015f);
        server.pass(TimeSpan.Zero);
        server.pass(TimeSpan.FromMinutes(150));
        pass(user, 0.015f);
        Assert.Equal(3, spell.charges);
        server.pass(TimeSpan.FromMinutes(30));
        pass(user, 0.015f);
        Assert.Equal(4, spell.charges);
    }

    [Fact]
    public void A_loaded_spell_goes_on_recharging_at_its_level()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var spell = user.hero.spells.find(1)!;
        spell.setLevel(2, clamp: false);
        spell.refill();
        spell.spendCharges(1);
        pass(user, 3);
        var saved = new MemoryStream();
        user.save(new(saved));
        saved.Position = 0;

        var loaded = UserDataHolder.Inst.createUserData();
        loaded.load(new(saved));
        Assert.Equal((5, 3000), (loaded.hero.spells.find(1)!.charges, loaded.hero.spells.find(1)!.rechargeElapsedMs));
    }

    [Fact]
    public void Magic_hits_as_hard_as_arrows()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var (arrow, wave) = ((ArrowSpell)user.hero.spells.find(1)!, (HeroStrikeSpell)user.hero.spells.find(2)!);
        Assert.Equal((1000, 1500), (arrow.attack, wave.attack));
        user.hero.arrows.findArrow(1)!.setLevel(10);
        Assert.Equal((10_000, 15_000), (arrow.attack, wave.attack));

        user.wallet.addGems(20);
        Assert.Equal(10011, wave.levelUpAvailability);
        Assert.True(arrow.levelUp(null));
        Assert.Equal((12_500, 6, 20002), (arrow.attack, arrow.charges, arrow.levelUpAvailability));
    }

    [Fact]
    public void Spells_move_between_quick_slots()
    {
        using var world = new TestWorld();
        var spells = TestPlayer.create(HeroTables.add).hero.spells;
        Assert.Equal([1, 103, 10001, 2], spells.spells.Select(spell => spell.id));
        Assert.Equal([1, 2, 3, 4], spells.spells.Select(spell => spell.quickSlot));
        Assert.Equal((2, 6, 0), (spells.rowCount, spells.slotCount, spells.lastLearnedPage));

        var arrow = spells.find(1)!;
        Assert.False(arrow.setQuickSlot(3, QuickSlotMode.moveIfFree));
        Assert.False(arrow.setQuickSlot(7, QuickSlotMode.place));
        Assert.True(arrow.setQuickSlot(4, QuickSlotMode.swap));
        Assert.Equal((4, 1, 1), (arrow.quickSlot, spells.find(2)!.quickSlot, spells.lastLearnedPage));
        spells.assignSlots();
        Assert.Equal([1, 2, 3, 4], spells.spells.Select(spell => spell.quickSlot));
    }

    static void pass(GameUserData user, float seconds)
    {
        for (var steps = (int)MathF.Round(seconds / GameTime.FixedStep); steps > 0; steps--) user.tick(GameTime.FixedStep);
    }
}
