using Assets.data.table;
using SoundLayout = Assets.G.gui.sound.Layout;

namespace Assets.S.title;

static class Layout
{
    [Template("scene/title")]
    static Node build()
    {
        var ui = new ui.Bhv();
        return new("title") { Children = [.. Theatre.build(), ui, SoundLayout.music(ResNames.titleMusic, "music/title")], Components = [new Bhv { UI = ui }] };
    }
}
