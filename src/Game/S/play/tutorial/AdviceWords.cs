using Assets.game.advice;
using Assets.game.archery;
using Assets.game.hero;
using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.actor.unit.monster.spell;

namespace Assets.S.play.tutorial;

/// <summary>An advice in one line, with an icon: what to do, and where it lies.</summary>
public readonly record struct AdviceWords(string Text, string Icon)
{
    const int wave = 11021, grow = 11025, roots = 11038, paidMine = 11039, pierce = 11040;
    const int arrow = 11023, bow = 11026, relic = 11027, archery = 11028, evolution = 11029, legend = 11030, skill = 11031, buff = 11032, mine = 11033, newLife = 11034, gift = 11035, quests = 11036, taxes = 11037, farm = 11002;

    static readonly WorldValue<AdviceMemory> heard = new(static () => new());

    public static AdviceMemory Heard => heard.Value;

    /// <summary>Reckons by the player's present numbers.</summary>
    public static Advisor newAdvisor() => new(UserDataHolder.user, new(MonsterGrowthCurves.curveValue, MonsterSpell.castSecondsAt), Heard);

    public static AdviceWords of(Advice advice)
    {
        var (user, id) = (UserDataHolder.user, (int)advice.Id);
        var (hero, gain) = (user.hero, more(Math.Exp(advice.Gain)));
        return advice.Kind switch
        {
            AdviceKind.arrow => say(arrow, hero.arrows.findArrow(id)!.info.iconPath, hero.arrows.findArrow(id)!.info.textRow?.name),
            AdviceKind.bow => say(bow, "icons/bow"),
            AdviceKind.archery => say(archery, hero.archery.findById(id)!.info.iconPath, named(hero.archery.findById(id)!.info.textRow?.name, hero.archery.findById(id) is RateArcherySkill)),
            AdviceKind.relic => say(relic, hero.relics.find(id)!.info.iconPath, named(hero.relics.find(id)!.info.textRow?.name, id != Purchases.GoldRelic)),
            AdviceKind.evolution => say(evolution, "icons/bow"),
            AdviceKind.legend => say(legend, hero.arrows.findArrow(id)!.info.iconPath, hero.arrows.findArrow(id)!.info.textRow?.name),
            AdviceKind.skill => say(skill, hero.skills.find(id)!.row.iconPath, named(hero.skills.find(id)!.row.textRow?.name, hero.skills.find(id) is not (ImproveChanceSkill or SkillKind1502))),
            AdviceKind.buff => say(buff, user.buffs.findBuff(id)!.content.iconPath, user.buffs.findBuff(id)!.getName()),
            AdviceKind.mine => say(advice.Amount == 0 ? mine : paidMine, "icons/dungeon_gold_mine", $"{advice.Amount}"),
            AdviceKind.farm => say(farm, "icons/farm", $"{advice.Amount}"),
            AdviceKind.spell => id == Advisor.StageRoots ? say(roots, "icons/spell_root") : say(wave, "icons/spell_energy_wave"),
            AdviceKind.gift => say(gift, "icons/shop"),
            AdviceKind.quests => say(quests, "icons/quests", $"{advice.Amount}"),
            AdviceKind.taxes => say(taxes, "icons/town"),
            AdviceKind.newLife => say(newLife, "icons/rebirth"),
            AdviceKind.pierce when hero.skills.find(id) is { } opener => say(pierce, opener.row.iconPath, opener.row.textRow?.name),
            AdviceKind.pierce => say(pierce, hero.archery.findById(id)!.info.iconPath, hero.archery.findById(id)!.info.textRow?.name),
            _ => say(grow, "icons/power"),
        };

        string? named(string? name, bool isDamage) => isDamage ? $"{name} {gain}" : name;

        static string more(double factor) => factor < 10 ? $"+{(int)Math.Round(100 * factor - 100)}%" : factor < 1000 ? $"{(int)factor}x" : ">999x";

        AdviceWords say(int textId, string? icon, string? name = null)
        {
            var text = new TextFormatter(TextTableHook.Inst.lookup("ui.play", textId));
            text.setFree("v", name);
            text.setFree("p", gain);
            return new(text.build(), icon ?? "");
        }
    }
}
