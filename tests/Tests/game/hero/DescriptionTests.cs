using Assets.data.table;
using Assets.game.local;
using Assets.game.user;

namespace Tests.game.hero;

public class DescriptionTests
{
    [Theory]
    [InlineData(Language.en)]
    [InlineData(Language.kr)]
    [InlineData(Language.jp)]
    public void The_game_s_own_descriptions_have_no_empty_places(Language language)
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        LanguageMgr.deviceLanguage = language;
        LanguageMgr.create();
        var hero = UserDataHolder.Inst.createUserData().hero;
        foreach (var skill in hero.skills.skills) skill.setLevel(1, false);
        string[] texts =
        [
            ..hero.skills.skills.SelectMany(skill => new[] { skill.currentText, skill.nextText }),
            ..hero.relics.relics.SelectMany(relic => new[] { relic.description, relic.nextDescription }),
            ..hero.archery.skills.SelectMany(skill => new[] { skill.description, skill.nextLevelDescription }),
            ..hero.spells.spells.SelectMany(spell => new[] { spell.currentText, spell.nextText }),
        ];
        Assert.All(texts, text => Assert.DoesNotMatch(@"^$|\{|\[ffff00\]\[-\]", text));
    }
}
