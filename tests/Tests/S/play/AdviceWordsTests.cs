using Assets.S.play.tutorial;
using Assets.data.table;
using Assets.game.advice;
using Assets.game.user;
using Tests.S.play.ui;

namespace Tests.S.play;

public class AdviceWordsTests
{
    [Theory]
    [InlineData(Language.en)]
    [InlineData(Language.kr)]
    [InlineData(Language.jp)]
    public void All_advice_fits_the_card_and_the_notice(Language language)
    {
        const float card = 238, cardSize = 14, notice = 210, noticeSize = 12, shrink = 2;
        using var world = new WindowWorld(language);
        var (hero, gain, most) = (world.User.hero, Math.Log(30), Math.Log(1.99));
        List<Advice> all = [.. Enum.GetValues<AdviceKind>().Except([AdviceKind.arrow, AdviceKind.legend, AdviceKind.archery, AdviceKind.skill, AdviceKind.relic, AdviceKind.buff]).Select(kind => new Advice(kind, 101, gain, 101)), new(AdviceKind.spell, Advisor.StageRoots)];
        foreach (var arrow in hero.arrows.arrows) all.AddRange([new(AdviceKind.arrow, arrow.kindId, gain), new(AdviceKind.legend, arrow.kindId, gain)]);
        all.AddRange(hero.skills.skills.Select(skill => new Advice(AdviceKind.skill, skill.id, most)));
        all.AddRange(hero.archery.skills.Select(skill => new Advice(AdviceKind.archery, skill.skillId, most)));
        all.AddRange(hero.relics.relics.Select(relic => new Advice(AdviceKind.relic, relic.id, most)));
        all.AddRange(world.User.buffs.getBuffs().Select(static buff => new Advice(AdviceKind.buff, buff.getId())));
        foreach (var text in all.Select(static advice => AdviceWords.of(advice).Text))
            Assert.True(width(text, cardSize - shrink) <= card && width(text, noticeSize - shrink) <= notice, text);

        static float width(string text, float size) => new Label { Text = text, Size = size, Style = FontStyle.Bold }.PrintedWidth;
    }
}
