using Assets.data.table;
using SoundLayout = Assets.G.gui.sound.Layout;

namespace Assets.S.title;

static class Layout
{
    [Template("scene/title")]
    static Node build()
    {
        BridgeAuthBhv auth;
        Button start, cloud, settings;
        Image bg;
        Label version;
        Node system, help;
        var canvas = new Canvas
        {
            Children =
            [
                bg = new() { Box = new(0, 0, 800, 480) },
                NameSign.build(),
                start = Style.button(Card.moss, ("ui.title", 1, "Start"), new(305, 208, 190, 58), 24),
                auth = new BridgeAuthBhv(16, 424),
                system = new Widget
                {
                    Box = new(0, 0, 800, 480),
                    Children =
                    [
                        cloud = Style.press("system", "system", new(708, 14, 34, 34), Style.icon("cloud", 17, 17)),
                        settings = Style.press("system", "system", new(752, 14, 34, 34), Style.icon("settings", 17, 17)),
                    ],
                },
                help = new Node(),
                version = Style.text("", 786, 466, 10, Ink.Bone, TextAlign.Right),
            ],
        };
        var ui = canvas.add(new ui.Bhv { GameStart = start, BridgeAuth = auth, CloudLoad = cloud, Settings = settings, Bg = bg, Version = version, System = system, Help = help });
        return new("title") { Children = [.. Theatre.build(), canvas, SoundLayout.music(ResNames.titleMusic, "music/title")], Components = [new Bhv { UI = ui }] };
    }
}
