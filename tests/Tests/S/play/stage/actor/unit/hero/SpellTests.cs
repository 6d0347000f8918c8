using Assets.game.hero;
using Assets.S.play.stage;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.hero.spell;

namespace Tests.S.play.stage.actor.unit.hero;

public class SpellTests : IDisposable
{
    readonly HeroStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Spells_are_cast_in_battle_only_and_silence_ends_them()
    {
        var saved = new SavedSpell(103, "root") { ActiveMs = 1000 };
        var caster = new HeroSpellCaster(stage.Hero, [saved]);
        var root = caster.findByQuickSlot(0, 1)!;
        Assert.False(root.tryCast());

        stage.Hero.behaviour.toBattle();
        Assert.True(root.tryCast());
        Assert.True(root.isActive);
        Assert.False(root.tryCast());

        var token = caster.locks.hold();
        Assert.False(root.isActive);
        Assert.False(root.tryCast());
        caster.locks.release(token);
        Assert.True(root.tryCast());
    }

    [Fact]
    public void Roots_hold_all_monsters()
    {
        var (first, second) = (stage.monster(300), stage.monster(600));
        var factors = first.speed.speedFactors.count;
        var caster = new HeroSpellCaster(stage.Hero, [new SavedSpell(103, "root")]);
        stage.Hero.behaviour.toBattle();
        caster.findById(103)!.tryCast();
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
        var arrow = new SavedSpell(1, "magic_arrow");
        var caster = new HeroSpellCaster(stage.Hero, [arrow, new SavedSpell(2, "energy_wave")]);
        stage.Hero.behaviour.toBattle();
        stage.Hero.arrowThreads.stop();
        stage.Hero.bow.reset();

        cast(1);
        Assert.Equal(7000, first.hitPoints.maximum - first.hitPoints.current);
        Assert.True(second.hitPoints.isFull);

        cast(2);
        Assert.Equal(14000, first.hitPoints.maximum - first.hitPoints.current);
        Assert.Equal(7000, second.hitPoints.maximum - second.hitPoints.current);
        Assert.Equal(2 * 10000, arrow.Credit);

        void cast(int id)
        {
            Assert.True(caster.findById(id)!.tryCast());
            for (var i = 0; i < 80; i++)
            {
                caster.update(GameTime.FixedStep);
                stage.step();
            }
        }
    }

    [Fact]
    public void A_called_companion_stays_as_long_as_the_spell_works()
    {
        const int wizard = 201;
        var saved = new SavedSpell(10001, "companions") { ActiveMs = 1000 };
        var call = (CompanionCallSpell)new HeroSpellCaster(stage.Hero, [saved]).findById(10001)!;
        Assert.False(call.tryCast());                                      // the player has to choose first
        call.call([wizard]);
        var companions = HeroStage.Stage.CompanionCtrl;
        Assert.Equal((true, wizard), (call.isActive, stage.User.companions.getPartySlot(0)));
        companions.enterAll(CompanionPlace.summonPlaced);
        stage.step(50);
        Assert.NotNull(companions.find(wizard));

        call.stop();
        stage.step(600);
        Assert.Equal((null, 0), (companions.find(wizard), stage.User.companions.getPartySlot(0)));
    }

    /// <summary>Always has a charge.</summary>
    sealed class SavedSpell(int number, string name) : IMagicArrowBattleSpell, IRootBattleSpell
    {
        public int ActiveMs, Credit;

        public int id => number;
        public string nameKey => name;
        public int quickSlot => 1;
        public bool isLocked => false;
        public bool canCast => !isActive;
        public bool isActive { get; private set; }
        public float activeRatio => 0;
        public bool isBuffRunning => false;
        public BigInt attack => 7000;
        public int secondaryValue => 1;
        public int rechargeCreditMs => 2000;
        public int rechargeCreditAltMs => 10000;
        public int rootDurationMs => 3000;

        public bool cast(CastAction action)
        {
            var ms = ActiveMs;
            if (!action(ref ms)) return false;
            isActive = ms > 0;
            return true;
        }

        public bool stopActive() => !(isActive = false);

        public void creditRecharge(int ms) => Credit += ms;
    }
}
