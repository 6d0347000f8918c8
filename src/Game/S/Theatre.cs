using Assets.Framework.res;

namespace Assets.S;

/// <summary>
/// The moving paper theatre behind the title and the screens around play: the troupe walks through an evening that
/// never ends.
/// </summary>
static class Theatre
{
    /// <summary>The strips of the scenery begin anew after this width.</summary>
    const float width = 1600;

    /// <summary>From the top of the stage.</summary>
    const float road = 392;

    static readonly Clip flutter = new Clip("flutter", 6) { Loop = true }
        .x([(0, 0), (3, 60, Ease.InOut), (6, 0, Ease.InOut)])
        .field<Puppet>((moth, height) => moth.Lift = height, [(0, 152), (1.5f, 168, Ease.InOut), (3, 152, Ease.InOut), (4.5f, 168, Ease.InOut), (6, 152, Ease.InOut)]);

    public static Node[] build()
    {
        var stage = new Node("stage")
        {
            Children =
            [
                scenery("dusk_0_sky", 0, x: 400),
                strip("dusk_1_clouds", 1, seconds: 240),
                strip("dusk_2_hills", 2, seconds: 130),
                strip("dusk_3_trees", 3, seconds: 60),
                strip("dusk_4_ground", 4, seconds: 26),
                moth(),
                Puppet.hero(560, road, "run"),
                Puppet.companion("swordfighter", 390, road, "walk"),
                Puppet.companion("wizard", 300, road, "walk"),
                chasing(Puppet.monster("wick_goblin", 130, road, "move")),
                strip("dusk_6_front", 0, seconds: 22, SortingLayer.StageFx),
                scenery("stage_light", 1, SortingLayer.StageFx),
            ],
        };
        return [stage, new Camera { Sees = stage }];
    }

    static StageSprite scenery(string name, int order, SortingLayer layer = SortingLayer.Background, float x = 0) => new()
    {
        Sprite = World.Current.Resources.sprite("backgrounds/" + name), Layer = layer, Order = order, X = x,
    };

    /// <summary>Scenery that passes by once in so many seconds.</summary>
    static Node strip(string name, int order, float seconds, SortingLayer layer = SortingLayer.Background) => new()
    {
        Children = [withMoving(scenery(name, order, layer)), withMoving(scenery(name, order, layer, width))],
        Components = [new Animator(new Clip("pass", seconds) { Loop = true }.x(0, -width))],
    };

    static StageSprite withMoving(StageSprite strip)
    {
        if (strip.Sprite is not { } picture) return strip;
        foreach (var part in SceneryPart.of(PlaceLayer.of("dusk").Single(layer => layer.Sprite == picture.Path), picture))
        {
            (part.Layer, part.Order) = (strip.Layer, strip.Order);
            strip.addChild(part);
        }
        return strip;
    }

    static Puppet moth()
    {
        var moth = Puppet.monster("lamp_moth", 600, road, "move");
        moth.add(new Animator(flutter));
        return moth;
    }

    /// <summary>Monsters look to the left, and the troupe goes to the right.</summary>
    static Puppet chasing(Puppet monster)
    {
        monster.LocalScale = new(-1, 1);
        return monster;
    }
}
