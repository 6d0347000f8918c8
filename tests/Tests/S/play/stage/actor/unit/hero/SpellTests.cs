using Assets.game.hero;
using Assets.S.play.stage;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.hero.spell;

namespace Tests.S.play.stage.actor.unit.hero;

public class SpellTests : IDisposable
{
    readonly HeroStage stage = new();

    public SpellTests()
    {
        var saved = stage.User.hero.spells.spells;
        while (saved.Any(static spell => spell.isLocked)) stage.User.stage.stageProgress.clearStage(stage.User.stage.stageProgress.clearedStage + 1);
    }

    HeroSpellCaster spells => stage.Hero.spells;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Spells_are_cast_in_battle_only_and_never_while_the_hero_is_silenced()
    {
        var root = spells.findById(103)!;
        Assert.False(root.tryCast());

        stage.Hero.behaviour.toBattle();
        var token = stage.Hero.spellLock.locks.hold();
        Assert.False(root.tryCast());
        stage.Hero.spellLock.locks.release(token);
        Assert.True(root.tryCast());
        Assert.False(root.tryCast());           // it had one charge
    }

    [Fact]
    public void Roots_hold_all_monsters()
    {
        var (first, second) = (stage.monster(300), stage.monster(600));
        var factors = first.speed.speedFactors.count;
        stage.Hero.behaviour.toBattle();
        spells.findById(103)!.tryCast();
        Assert.Equal(factors + 1, first.speed.speedFactors.count);
        Assert.True(second.disable.isDisabled);
        stage.step(202);
        Assert.Equal(factors, first.speed.speedFactors.count);
        Assert.False(second.disable.isDisabled);
    }

    [Fact]
    public void The_magic_arrow_hits_one_monster_and_the_wave_all()
    {
        var (first, second) = (stage.monster(300), stage.monster(400));
        var (arrow, wave) = ((ArrowSpell)spells.findById(1)!.model, (HeroStrikeSpell)spells.findById(2)!.model);
        stage.Hero.behaviour.toBattle();
        stage.Hero.arrowThreads.stop();
        stage.Hero.bow.reset();

        cast(1);
        Assert.Equal(arrow.attack, first.hitPoints.maximum - first.hitPoints.current);
        Assert.True(second.hitPoints.isFull);
        Assert.False(arrow.isFull);

        cast(2);
        Assert.Equal(arrow.attack + wave.attack, first.hitPoints.maximum - first.hitPoints.current);
        Assert.Equal(wave.attack, second.hitPoints.maximum - second.hitPoints.current);
        Assert.True(arrow.isFull);              // what the wave hits brings the arrow back

        void cast(int id)
        {
            Assert.True(spells.findById(id)!.tryCast());
            stage.step(80);
        }
    }

    [Fact]
    public void A_called_companion_stays_as_long_as_the_spell_works()
    {
        const int wizard = 201;
        var call = (CompanionCallSpell)spells.findById(10001)!;
        Assert.False(call.tryCast());                                      // the player has to choose first
        call.call([wizard]);
        var companions = HeroStage.Stage.CompanionCtrl;
        Assert.Equal((true, wizard), (call.isActive, stage.User.companions.getPartySlot(0)));
        companions.enterAll(CompanionPlace.summonPlaced);
        stage.step(50);
        Assert.NotNull(companions.find(wizard));

        stage.Hero.spellLock.locks.hold();                                 // silence ends it
        stage.step(600);
        Assert.Equal((false, null, 0), (call.isActive, companions.find(wizard), stage.User.companions.getPartySlot(0)));
    }
}
