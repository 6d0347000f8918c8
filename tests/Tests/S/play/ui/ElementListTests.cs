using Assets.S.play.ui.common;

namespace Tests.S.play.ui;

public class ElementListTests
{
    sealed class Element : UiBhv;

    sealed class List(ScrollView view) : ElementList<Element>(view)
    {
        public int made;

        protected override Vector2 first => new(0, 100);

        protected override Vector2 pitch => new(0, -130);

        protected override IEnumerable<Element> createElements()
        {
            for (; made < 10; made++) yield return new Widget { Width = 600, Height = 124 }.add(new Element());
        }
    }

    [Fact]
    public void A_hidden_list_scrolls_when_it_is_shown_and_never_past_its_ends()
    {
        using var world = new TestWorld();
        var view = new ScrollView { Box = new(76, 96, 682, 360) };
        var list = new List(view);
        var root = new Node { Active = false, Children = [view], Components = [list] };
        world.load(new Canvas { Children = [root] });
        list.scrollToElement(list.Elements[9]);
        Assert.Equal((10, -1070f, 0f), (list.made, list.Elements[9].Node.Y, view.Scroll));

        root.Active = true;
        world.step(200);
        Assert.Equal(view.MaxScroll, view.Scroll, 1f);
        list.scrollToElement(list.Elements[3]);
        world.step(200);
        Assert.Equal(290, view.Scroll, 1f);
        list.scrollToElement(list.Elements[0]);
        world.step(200);
        Assert.Equal(0, view.Scroll, 1f);
        Assert.Equal(10, list.made);
    }
}
