using Assets.Lib.gameobj;
using Assets.S.play.stage;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.minimap;

/// <summary>
/// A strip with the whole battlefield in small: the hero, his helpers, the monsters, and what the camera shows. Only
/// fields that are longer than the view have one.
/// </summary>
public sealed class Bhv : Component, IFrame
{
    const int mapWidth = 300;
    const float height = 12;

    /// <summary>Fields up to this width are seen whole anyway.</summary>
    const float longestSeen = 800;

    readonly List<element.Bhv> elements = [];
    element.ground.actor.Bhv? hero;
    GameObjectPool? monsters, bosses, mercenaries;

    internal Bhv() => new Node("Minimap")
    {
        Active = false,
        Children =
        [
            Style.tag(new(242, 64, 316, 22)),
            Con = new("Con") { LocalPosition = new(0, 165, 0), Children = [Bg = strip("map"), (CameraRange = range()).Node] },
        ],
    }.add(this);

    /// <summary>Holds the markers; their places count from its left end.</summary>
    public Node Con { get; }

    public Node Bg { get; }

    public element.camera_range.Bhv CameraRange { get; }

    // Templates of the markers.

    public Func<Node> HeroPf { get; } = static () => marker("map_hero");
    public Func<Node> MercenPf { get; } = static () => marker("map_guard");
    public Func<Node> MonsterPf { get; } = static () => marker("map_monster");
    public Func<Node> BossPf { get; } = static () => marker("map_boss");

    /// <summary>Width of the strip.</summary>
    public int Size { get; private set; }

    /// <summary>The markers follow those who are on the present battlefield.</summary>
    public bool isActive { get; private set; }

    static Battlefield field => PlayBhv.StageBhv.BF;

    /// <summary>Begins with everybody who is there. False when it runs already, unless forced, and on short fields.</summary>
    public bool activate(bool force, bool showNow)
    {
        if (isActive)
        {
            if (!force) return false;
            inactivate();
        }
        buildMinimap();
        if (!field.isActive || field.width <= longestSeen) return false;
        Size = mapWidth;
        Con.X = Size * -0.5f;
        Bg.setLocalScaleX(Size).setLocalX(Size * 0.5f);
        CameraRange.size(PlayBhv.StageBhv.DirCamera.viewWidth * Size / field.width).run();
        register(PlayBhv.StageBhv.HeroObj);
        foreach (var actor in PlayBhv.StageBhv.RunningActors.items) registerOther(actor);
        isActive = true;
        if (showNow) show();
        return true;
    }

    public bool inactivate()
    {
        if (!isActive) return false;
        foreach (var marker in elements) marker.finish();
        isActive = false;
        return true;
    }

    public bool show()
    {
        if (Node.Active || !isActive) return false;
        Node.Active = true;
        updatePos();
        return true;
    }

    public bool hide()
    {
        if (!Node.Active) return false;
        Node.Active = false;
        return true;
    }

    public void updatePos()
    {
        foreach (var marker in elements) marker.updatePos();
    }

    public void onActorBeginRun(ActorObj actor)
    {
        if (isActive) registerOther(actor);
    }

    /// <summary>Puts a marker where something stands on the battlefield.</summary>
    public void teleportByBattlefieldPos(Node marker, float x) => marker.X = Size * x / field.width;

    public void teleportByGroundPos(Node marker, float x) => teleportByBattlefieldPos(marker, field.toBattlefield(x));

    void IFrame.frame(float dt)
    {
        if (!isActive || !field.isActive) hide();
    }

    void buildMinimap()
    {
        if (hero != null) return;
        elements.Add(CameraRange);
        var marker = HeroPf();
        marker.Active = false;
        Con.addChild(marker);
        elements.Add(hero = marker.get<element.ground.actor.Bhv>()!);
        monsters = pool(MonsterPf, 20);
        bosses = pool(BossPf, 3);
        mercenaries = pool(MercenPf, 5);
    }

    GameObjectPool pool(Func<Node> template, int reserved) =>
        new(Con, template, reserved, extendable: true, made => elements.Add(made.get<element.Bhv>()!));

    void registerOther(ActorObj actor)
    {
        if (actor.Kind is ActorKind.mercen or ActorKind.monster) register(actor);
    }

    void register(ActorObj actor)
    {
        if (!actor.isRunning) return;
        var marker = actor switch
        {
            { Kind: ActorKind.hero } => hero,
            { Kind: ActorKind.mercen } => mercenaries!.take<element.ground.actor.Bhv>(),
            MonsterObj { isBoss: true } => bosses!.take<element.ground.actor.Bhv>(),
            _ => monsters!.take<element.ground.actor.Bhv>(),
        };
        marker!.actorObj(actor).run();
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
        root.add(new element.ground.actor.Bhv(image));
        return root;
    }
}
