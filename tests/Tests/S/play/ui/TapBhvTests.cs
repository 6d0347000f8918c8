using Assets.S.play.ui.common;

namespace Tests.S.play.ui;

public class TapBhvTests
{
    [Fact]
    public void The_shown_pages_tab_stands_in_front()
    {
        using var world = new TestWorld();
        Widget[] face = [new(), new(), new()];
        var cover = new Widget();
        var tab = new TapBhv { Widgets = face, Unfocused = cover, BaseDepth = 10 };
        world.load(new Canvas { Children = [new Widget { Children = [.. face, cover], Components = [tab] }] });
        Assert.Equal([6, 7, 8, 9], [.. face.Select(w => w.Depth), cover.Depth]);
        Assert.True(tab.focus());
        Assert.False(tab.focus());
        Assert.Equal([11, 12, 13], face.Select(w => w.Depth));
        Assert.False(cover.Active);
        face[0].Depth = 0;
        Assert.True(tab.clearState() && tab.focus() && tab.invalidateState() && tab.focus());
        Assert.Equal(11, face[0].Depth);
    }
}
