using Assets.data.table;
using Assets.G.ui.system;

namespace Tests.G.ui;

public class HelpTests
{
    [Fact]
    public void Every_page_is_as_high_as_its_text_whatever_was_shown_before()
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        world.load(new Canvas());
        var page = SystemUIMgr.Inst.helpConfirm;
        var ids = GameTableRegistry.Inst.textRegistry.t180.rows.Select(row => row.id).ToArray();
        var heights = ids.ToDictionary(id => id, heightOf);
        Assert.Equal(heights, ids.Reverse().ToDictionary(id => id, heightOf));
        Assert.True(heights.Values.Distinct().Count() > 2);

        float heightOf(int id)
        {
            page.build(id);
            return page.Con.Height;
        }
    }
}
