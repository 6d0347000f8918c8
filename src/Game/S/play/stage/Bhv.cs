using Assets.data.table;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.enemy_barrier;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.mercen;
using Assets.S.play.stage.fx;
using Assets.S.play.stage.modes;

namespace Assets.S.play.stage;

/// <summary>Holds all that lives on the stage and moves it in a fixed order.</summary>
public sealed partial class Bhv : Component, IAwake, IBegin, IFrame, IDestroy
{
    public const float Width = 800, Height = 480;

    /// <summary>The ground's local x when the camera stands at the left end.</summary>
    const float groundStart = -400;

    const int barriers = 5;

    /// <summary>Parent of all entities.</summary>
    public required Node Ground { get; init; }

    public required ScreenBhv Screen { get; init; }

    // Templates; each builds a new object.

    public Func<Node>? HeroPf { get; init; }
    public Func<Node>? MonsterNormalPf { get; init; }
    public Func<Node>? MonsterDefensePf { get; init; }
    public Func<Node>? MercenPf { get; init; }
    public Func<Node>? EnemyBarrierPf { get; init; }

    /// <summary>Moved by the animation "vib".</summary>
    public float DirectingCameraSkeletonPos { get; set; }

    public RunningActorList<ActorObj> RunningActors { get; } = new();

    public DirCamera DirCamera => field ??= new(this);

    public Battlefield BF { get; private set; } = null!;

    public AutoDirCam AutoDirCam { get; private set; } = null!;

    public HeroLogic HeroObj { get; private set; } = null!;

    public CompanionCtrl CompanionCtrl { get; private set; } = null!;

    public MonsterCtrl MonsterCtrl { get; private set; } = null!;

    public ActorPool<MercenLogic> MercenPool { get; } = new();

    /// <summary>It never grows: with too many walls standing, the next one is left out.</summary>
    public ActorPool<EnemyBarrierObj> EnemyBarrierPool { get; } = new();

    /// <summary>What monsters throw, by name.</summary>
    public ActorPoolRegistry<MonsterSpellPjtLogic> PjtMonSpellPools { get; } = new();

    public Director Director { get; private set; } = null!;

    /// <summary>The background's controller, or none while there is no background.</summary>
    public BgCtrlBhv? BgCtrl { get; private set; }

    public float GroundPos { get => Ground.X; set => Ground.X = value; }

    public void awake()
    {
        BF = new(DirCamera);
        createPools();
        EnemyBarrierPool.preallocate(barriers);
        PjtMonSpellPools.register(ResNames.energyBall, 2, ball => ball.makeReady(ResNames.energyBall));
        AutoDirCam = new(this);
        HeroObj = new();
        CompanionCtrl = new();
        MonsterCtrl = new(this);
        Director = new(this);
    }

    public void begin()
    {
        Director.begin();
        PlayBhv.Current.startLateWork(AutoDirCam);
    }

    /// <summary>
    /// One step. The length is read anew for each, because a hit may have slowed the scene. Actors move first, then
    /// the mode reacts, and at last what only shows them follows.
    /// </summary>
    internal void step()
    {
        var scene = PlayBhv.Current;
        HeroObj.update(scene.fixedDeltaTime);
        CompanionCtrl.update(scene.fixedDeltaTime);
        MonsterCtrl.update(scene.fixedDeltaTime);
        MercenPool.update(scene.fixedDeltaTime);
        EnemyBarrierPool.update(scene.fixedDeltaTime);
        PjtMonSpellPools.update(scene.fixedDeltaTime);
        Director.update(scene.fixedDeltaTime);
        updateShown(scene.fixedDeltaTime);
        DirCamera.movePicture(scene.fixedDeltaTime);
    }

    public void frame(float _)
    {
        DirCamera.setShakeOffset(DirectingCameraSkeletonPos);
        DirCamera.showPicture();
        Director.updateFrame();
    }

    public void destroyed() => CompanionCtrl?.detach();

    public void resetGround()
    {
        GroundPos = groundStart;
        Ground.snap();
    }

    /// <summary>Shows the background of a place.</summary>
    public void loadBg(string name, int visit = 0)
    {
        clearBg();
        var background = bg.Layout.build(name, visit);
        Node.addChild(background);
        BgCtrl = background.get<BgCtrlBhv>();
    }

    /// <summary>The lamp goes out with the scenery that it dims.</summary>
    public void clearBg()
    {
        limelights.finishAll();
        BgCtrl?.Node.destroy();
        BgCtrl = null;
    }

    public void onActorBeginRun(ActorObj actor)
    {
        RunningActors.addUnique(actor);
        PlayBhv.MinimapBhv?.onActorBeginRun(actor);
    }

    public void onActorEndRun(ActorObj actor) => RunningActors.remove(actor);

    public void vibrateDirectingCamera() => get<Animator>()?.play("vib");
}
