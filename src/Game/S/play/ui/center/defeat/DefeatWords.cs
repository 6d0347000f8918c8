using Assets.game.hero;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.modes.dungeon;
using Assets.S.play.stage.modes.dungeon.soul;

namespace Assets.S.play.ui.center.defeat;

/// <summary>Why the hero fell and what helps, as rows of the play screen's texts with their icons.</summary>
readonly record struct DefeatWords(int Cause, string CauseIcon, int Cure, string CureIcon, long Floor = 0)
{
    const int energyWave = 2, strongBow = 101;

    const int ball = 11011, touch = 11012, town = 11013, floor = 11014;
    const int burst = 11021, pushBack = 11022, spend = 11023, keep = 11024, grow = 11025, bow = 11026, glove = 11027, archery = 11028, farm = 11002;

    /// <summary>
    /// The cure is the first that the player has at hand. What costs next to nothing comes before the energy wave: that
    /// one is always ready for a player who leaves the fight to his archer, and would hide the rest from him.
    /// </summary>
    public static DefeatWords find(bool remindsOfFarming)
    {
        if (PlayBhv.Director is not { } director) return new(ball, "energy_ball", grow, "power");
        if (director.current is DungeonMode dungeon)
            return new(floor, dungeon is SoulDungeonMode ? "dungeon_soul_hollow" : "dungeon_stage_tower", keep, "trophy", dungeon.currentFloor);
        var hero = PlayBhv.StageBhv.HeroObj;
        var words = director.isTownDefenseMode ? new(town, "town", pushBack, "spell_energy_wave")
            : hero.wasTouched ? new(touch, "boss", pushBack, "spell_energy_wave")
            : new DefeatWords(ball, "energy_ball", burst, "spell_energy_wave");
        return canLearn(hero.section) ? words with { Cure = archery, CureIcon = "skills" }
            : hero.section.relics.find(strongBow) is { canBuy: true } ? words with { Cure = glove, CureIcon = "relic_attack" }
            : isBowNeglected(hero.section) ? words with { Cure = bow, CureIcon = "bow" }
            : hero.spells.findById(energyWave) is { isLocked: false, model.canCast: true } ? words
            : canSpend(hero) ? words with { Cure = spend, CureIcon = "gold" }
            : remindsOfFarming ? words with { Cure = farm, CureIcon = "farm" }
            : words with { Cure = grow, CureIcon = "power" };
    }

    static bool canLearn(HeroSection hero)
    {
        foreach (var skill in hero.archery.skills)
            if (skill.canLearn) return true;
        return false;
    }

    /// <summary>Early in each life the smith rarely fails and asks for next to nothing. Then no other purchase helps as much.</summary>
    static bool isBowNeglected(HeroSection hero) =>
        hero.bow.view.improveChance.secondary >= 250_000_000 && hero.root.wallet.getGold() > 10 * hero.bow.costs.improveCost;

    static bool canSpend(HeroLogic hero)
    {
        foreach (var arrow in hero.section.arrows.arrows)
            if (arrow.canLevelUp || arrow.canBuy) return true;
        return false;
    }
}
