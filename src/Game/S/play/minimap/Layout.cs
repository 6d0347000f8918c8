namespace Assets.S.play.minimap;

static class Layout
{
    const float height = 12;

    /// <summary>A canvas of its own below the interface, which is what the scene calls the minimap's camera.</summary>
    public static Canvas build(out Node minimap)
    {
        Node con, ground;
        element.camera_range.Bhv view;
        minimap = new Node("Minimap")
        {
            Active = false,
            Children =
            [
                Style.tag(new(242, 64, 316, 22)),
                con = new("Con") { LocalPosition = new(0, 165, 0), Children = [ground = strip("map"), (view = range()).Node] },
            ],
        };
        minimap.add(new Bhv
        {
            Con = con, Bg = ground, CameraRange = view,
            HeroPf = () => marker("map_hero"), MercenPf = () => marker("map_guard"), MonsterPf = () => marker("map_monster"), BossPf = () => marker("map_boss"),
        });
        return new() { Name = "MinimapCamera", Order = -1, Active = false, Children = [minimap] };
    }

    /// <summary>A strip of one unit, which the map stretches.</summary>
    static Image strip(string picture) => new() { Path = "kit/" + picture, Width = 1, Height = height };

    static element.camera_range.Bhv range()
    {
        var view = strip("map_view");
        return new Node("CameraRange") { Active = false, Children = [view] }.add(new element.camera_range.Bhv(view));
    }

    static Node marker(string picture)
    {
        var image = new Image { Path = "kit/" + picture, Width = 14, Height = 14 };
        var root = new Node(picture) { Children = [image] };
        root.add(new element.actor.Bhv(image));
        return root;
    }
}
