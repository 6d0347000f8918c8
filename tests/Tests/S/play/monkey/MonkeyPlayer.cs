using Assets.game.user;
using Assets.Lib.core;

namespace Tests.S.play.monkey;

/// <summary>How far the player had come before the monkey got the mouse.</summary>
public enum MonkeyPlayer { beginner, traveller, veteran }

static class PastLife
{
    /// <summary>Gives what a player of stage 60 or 900 may have: some of everything, or nearly all.</summary>
    public static void enrich(this GameUserData user, bool isVeteran)
    {
        BigInt much = isVeteran ? BigInt.parse("1" + new string('0', 60), 10) : 5_000_000;
        user.wallet.addGold(much);
        user.wallet.addGems(isVeteran ? 100_000_000 : 20_000);
        user.wallet.addSouls(isVeteran ? much : 50_000);
        user.clearStages(isVeteran ? 900 : 60);
        if (isVeteran) user.reincarnation.data!.setLong(101, 12);       // in a first life no arrow becomes legendary
        var times = isVeteran ? 12 : 1;
        for (var i = 0; i < times * 100; i++) user.hero.bow.tryImprove(null);
        for (var i = 0; i < times; i++)
        {
            user.hero.bow.tryEvolve(null);
            foreach (var arrow in user.hero.arrows.arrows) { arrow.buy(null); arrow.levelUp(null); arrow.legendaryUp(null); }
            foreach (var skill in user.hero.archery.skills) { skill.learn(null); skill.levelUp(null); }
            foreach (var spell in user.hero.spells.spells) spell.levelUp(null);
            foreach (var skill in user.hero.skills.skills) skill.levelUp(null);
            foreach (var relic in user.hero.relics.relics) { relic.buy(null); relic.levelUp(null); }
            foreach (var skin in user.hero.skins.skins) { skin.buy(null); skin.select(); }
            foreach (var companion in user.companions.getCompanions()) companion.hire(null);
        }
        if (!isVeteran) return;
        foreach (var arrow in user.hero.arrows.arrows)
            foreach (var enchant in arrow.enchants.enchants) enchant.setLevel(enchant.maxLevel - 1);
        foreach (var companion in user.companions.getCompanions())
        {
            foreach (var piece in companion.equipment.getEquipment())
                if (piece != companion.equipment.hourglass) piece.buy(null);
            foreach (var trait in companion.traits.getTraits())
            {
                companion.setLevel(30, false);
                companion.reincarnate(trait, null);
            }
        }
        foreach (var dungeon in user.stage.dungeonList.dungeons) dungeon.onLevelCleared(60);
        user.town.setInfluence(7);
        user.town.addPopulation(80);
    }
}
