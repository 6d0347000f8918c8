using Assets.game.advice;
using Assets.game.user;
using Assets.S.play.tutorial;
using Assets.S.play.ui.popup;
using Tests.S.play.stage;

namespace Tests.S.play.ui.center;

public class DefeatTests
{
    [Fact]
    public void Who_has_fallen_finds_the_advice_of_the_card_above_the_menu_until_he_has_followed_it()
    {
        using var play = new PlayedScene();
        var (user, notice) = (UserDataHolder.user, PlayBhv.LiveUI.Bottom.ImportantNotice);
        var glove = user.hero.relics.find(101)!;
        user.tutorial.tutorialById(1)!.dropTutorial();
        user.clearStages(30);
        user.wallet.addGems(glove.levelUpCost.gemPrice + glove.levelUpCost.levelUpGemCost);
        var card = show();
        Assert.Equal(said("ui.play", 11027, ("v", $"{glove.info.textRow!.name} +200%")), card.Cure.Label.Text);
        play.stepUntil(() => notice.isNoticeShowing);
        World.Current.Touch.tap(notice.Close.Node);
        play.stepUntil(() => notice.isNoticeShowing);
        Assert.Equal((1, card.Cure.Label.Text), (user.hero.deathCount, notice.Text.Label.Text));
        World.Current.Touch.tap(notice.Con);
        Assert.True(PlayBhv.LiveUI.Popup.isWorking, "A press leads to it.");
        PlayBhv.LiveUI.Popup.reset(true);
        user.clearStages(31);
        play.stepUntil(() => !notice.isNoticeShowing, most: 200);
        play.stepUntil(() => notice.isNoticeShowing);
        user.hero.arrows.findArrow(1)!.setLevel(50);
        play.stepUntil(() => !notice.isNoticeShowing, most: 200);
    }

    [Fact]
    public void A_newcomer_who_forgets_a_full_purse_hears_it_before_he_falls()
    {
        using var play = new PlayedScene();
        var (user, notice) = (UserDataHolder.user, PlayBhv.LiveUI.Bottom.ImportantNotice);
        user.tutorial.tutorialById(1)!.dropTutorial();
        user.clearStages(8);
        play.Test.step(300);
        Assert.False(notice.isNoticeShowing);
        user.wallet.addGold(10_000);
        play.stepUntil(() => notice.isNoticeShowing, most: 2000);
        Assert.Equal(0, user.hero.deathCount);
        // Cards in quick succession don't send him elsewhere before he can have followed it.
        for (var i = 0; i < 3; i++) Assert.Equal(notice.Text.Label.Text, show().Cure.Label.Text);
        World.Current.Touch.tap(notice.Close.Node);
        play.Test.step(700);
        Assert.False(notice.isNoticeShowing, "He knows.");
        user.stage.stageProgress.restartAt(1);
        play.stepUntil(() => notice.isNoticeShowing, most: 700);
    }

    [Fact]
    public void The_spell_that_a_card_has_named_is_pointed_at_until_it_is_cast()
    {
        using var play = new PlayedScene();
        var user = UserDataHolder.user;
        user.tutorial.tutorialById(1)!.dropTutorial();
        user.clearStages(4);
        play.stepUntil(() => PlayBhv.LiveUI.Center.isCurtainDown);
        AdviceWords.Heard.add(new(AdviceKind.spell, Advisor.EnergyWave));
        play.stepUntil(() => pointer is { isShown: true, ArrowUp.Active: true });
        Assert.Equal(1, user.hero.deathCount);
        Assert.True(PlayedScene.Stage.HeroObj.spells.findById(Advisor.EnergyWave)!.tryCast());
        play.Test.step(30);
        Assert.False(pointer is { isShown: true });
    }

    [Fact]
    public void Every_advice_that_can_be_pressed_opens_its_window()
    {
        using var play = new PlayedScene();
        var popup = PlayBhv.LiveUI.Popup;
        foreach (var kind in Enum.GetValues<AdviceKind>())
            foreach (var id in kind switch { AdviceKind.arrow or AdviceKind.legend => [1], AdviceKind.archery => [4], AdviceKind.pierce => [2, 501], _ => (int[])[101] })
            {
                if (AdvisedPage.of(new(kind, id)) is not { } open) continue;
                open();
                Assert.True(popup.isWorking, $"{kind} {id}");
                popup.reset(true);
            }
    }

    [Fact]
    public void A_lost_town_and_a_dungeon_have_words_of_their_own()
    {
        using var play = new PlayedScene();
        var (user, director) = (UserDataHolder.user, PlayBhv.Director!);
        user.clearStages(299);
        play.stepUntil(() => director.isInBattleState);
        director.startTownDefenseMode();
        play.stepUntil(() => director is { isTownDefenseMode: true, isInBattleState: true });
        Assert.Equal(said("ui.play", 11013), show().Cause.Label.Text);
        director.startProgressMode();
        play.stepUntil(() => director is { isProgressMode: true, isInBattleState: true });
        director.startDungeon(Assets.game.stage.StagedDungeonSection.Id, [], 1);
        play.stepUntil(() => director is { isDungeonMode: true, isInBattleState: true });
        Assert.Equal(said("ui.play", 11014, ("v", 1)), show().Cause.Label.Text);
    }

    static Assets.S.play.ui.dynamic.tutorial_highlight.Bhv? pointer =>
        PlayBhv.LiveUI.Center.HeroSpellQuickSlot.findElementByID(Advisor.EnergyWave)?.find<Assets.S.play.ui.dynamic.tutorial_highlight.Bhv>(includeInactive: true);

    static Assets.S.play.ui.center.defeat.Bhv show()
    {
        var banner = PlayBhv.LiveUI.Center.DefeatWithFarmingHelp;
        banner.hide();
        banner.showWithAni();
        return banner;
    }
}
