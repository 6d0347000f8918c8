using Assets.S.play.ui.dynamic.tutorial_highlight;

namespace Tests.S.play.ui;

public class TutorialHighlightTests
{
    [Fact]
    public void A_highlight_is_seen_with_its_target()
    {
        using var world = new TestWorld();
        var target = new Widget { Box = new(100, 100, 80, 40), Depth = 7 };
        var group = new Widget { Children = [target] };
        var highlight = World.Current.Resources.build("play/ui/dynamic/TutorialHighlight")!.get<Bhv>()!;
        world.load(new Canvas { Children = [group, highlight.Node] });
        world.step();
        Assert.True(highlight.isFree && !highlight.Con.Active);

        highlight.targetUI(target).showArrowDown();
        world.step();
        Assert.True(highlight.Con.Active && highlight.ArrowDown.Active && !highlight.ArrowUp.Active);
        Assert.Equal((80, 40, 1007), (((Widget)highlight.Node).Width, ((Widget)highlight.Node).Height, highlight.ArrowUp.Depth));
        Assert.True(highlight.ArrowDown.WorldPosition.Y > target.WorldPosition.Y + 20);

        group.Active = false;
        world.step();
        group.Active = true;
        highlight.targetUI(null);
        world.step();
        Assert.True(!highlight.Con.Active && highlight.Node.Parent == target);
        highlight.free();
        Assert.False(highlight.isShown);
    }
}
