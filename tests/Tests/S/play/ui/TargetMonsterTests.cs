using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.ui.common.target_monster;
using Tests.S.play.stage;

namespace Tests.S.play.ui;

public class TargetMonsterTests
{
    sealed class Card : Assets.S.play.ui.common.target_monster.Bhv
    {
        public readonly List<string> heard = [];

        protected override void onTargetChanged(MonsterObj? monster) => heard.Add(monster == null ? "nobody" : "monster");

        protected override void onStateChanged(TargetState state) => heard.Add(state.ToString());
    }

    [Fact]
    public void The_card_follows_a_monster_to_its_end_and_goes_with_it()
    {
        using var play = new PlayedScene();
        var card = new Card();
        PlayBhv.LiveUI.Node.addChild(new Node { Active = false, Components = [card] });
        play.stepUntil(() => PlayedScene.Stage.MonsterCtrl.running.items.Count > 0);
        var monster = PlayedScene.Stage.MonsterCtrl.running.items[0];
        card.updateTarget(monster);
        card.updateTarget(monster);
        Assert.Equal(["monster", "idle"], card.heard);
        play.stepUntil(() => !card.isShown);
        Assert.Equal(["monster", "idle", "dead", "none", "none"], card.heard);
        Assert.Null(card.target);
    }
}
