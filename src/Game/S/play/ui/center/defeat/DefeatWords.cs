using Assets.game.advice;
using Assets.Lib.jobs;
using Assets.Lib.text;
using Assets.S.play.stage.modes.dungeon;
using Assets.S.play.stage.modes.dungeon.soul;
using Assets.S.play.tutorial;

namespace Assets.S.play.ui.center.defeat;

/// <summary>Why the hero fell and what helps, with their icons. The cause is a row of the play screen's texts.</summary>
readonly record struct DefeatWords(int Cause, string CauseIcon, AdviceWords Cure, long Floor = 0)
{
    const int ball = 11011, touch = 11012, town = 11013, floor = 11014, pushBack = 11022, keep = 11024;

    public static DefeatWords find(bool remindsOfFarming)
    {
        if (PlayBhv.Director is not { } director) return new(ball, "energy_ball", AdviceWords.of(default));
        if (director.current is DungeonMode dungeon)
            return new(floor, dungeon is SoulDungeonMode ? "dungeon_soul_hollow" : "dungeon_stage_tower", said(keep, "trophy"), dungeon.currentFloor);
        var advice = director.isProgressMode && SingleJob<AdviceNotice>.instance is { latest: { Kind: not AdviceKind.none } latest } ? latest
            : AdviceWords.newAdvisor().find(isOnTheWay: !director.isTownDefenseMode);
        if (advice.Kind == AdviceKind.farm && !remindsOfFarming) advice = default;
        AdviceWords.Heard.add(advice);
        var wasTouched = PlayBhv.StageBhv.HeroObj.wasTouched;
        var cure = advice is { Kind: AdviceKind.spell, Id: Advisor.EnergyWave } && (director.isTownDefenseMode || wasTouched) ? said(pushBack, "spell_energy_wave") : AdviceWords.of(advice);
        return director.isTownDefenseMode ? new(town, "town", cure)
            : wasTouched ? new(touch, "boss", cure)
            : new(ball, "energy_ball", cure);
    }

    static AdviceWords said(int textId, string icon) => new(TextTableHook.Inst.lookup("ui.play", textId) ?? "", "icons/" + icon);
}
