using Assets.Framework.res;
using Assets.game.tables;
using Assets.game.user;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.actor.unit.monster.normal;
using Assets.S.play.stage.modes;
using BarrierLayout = Assets.S.play.stage.actor.unit.enemy_barrier.Layout;
using Layout = Assets.S.play.stage.actor.unit.monster.Layout;
using MercenLayout = Assets.S.play.stage.actor.unit.mercen.Layout;
using ScreenBhv = Assets.S.play.stage.screen.Bhv;

namespace Tests.S.play.stage.actor.unit.hero;

/// <summary>The real hero with the game's own tables and pictures on a stage where nothing else happens.</summary>
sealed class HeroStage : IDisposable
{
    readonly TestWorld test = new();
    readonly PackedContent content = PackedContent.beside();
    readonly ActorList<NormalMonsterObj> monsters = new();

    public HeroStage()
    {
        test.World.Resources.Content = content;
        test.watchGame();
        User = UserDataHolder.Inst.createUserData();
        Node ground, rig;
        Camera camera;
        var stage = new Node("Stage");
        var screen = new StageSprite { Components = [new ScreenBhv()] };
        ground = stage.addChild(new Node("Ground"));
        stage.addChild(screen);
        // Switched off, it starts no mode.
        stage.add(new Assets.S.play.stage.Bhv
        {
            Enabled = false, Ground = ground, Screen = screen.get<ScreenBhv>()!, HeroPf = Assets.S.play.stage.actor.unit.hero.Bhv.layout,
            MercenPf = MercenLayout.build, EnemyBarrierPf = BarrierLayout.build,
        });
        rig = new() { Children = [camera = new()] };
        test.load(new Node
        {
            Components = [new Assets.S.play.Bhv { Stage = stage, StageCameraDirector = rig, StageCamera = camera }],
            Children = [stage, rig],
        });
        var mode = new StillMode(Stage.Director, this);
        mode.toWait();
        Stage.Director.change(mode, true);
        while (!mode.isRunning) test.step();
        Stage.resetGround();
        Stage.DirCamera.reset(0);
        Hero = Stage.HeroObj;
        Hero.toWait();
        Hero.toRun();
    }

    /// <summary>Monsters come in crowds.</summary>
    public bool IsCrowded;

    public GameUserData User { get; }

    public HeroLogic Hero { get; }

    public static Assets.S.play.stage.Bhv Stage => Assets.S.play.Bhv.StageBhv;

    public static IEnumerable<ArrowLogic> Flying => Stage.RunningActors.items.OfType<ArrowLogic>();

    /// <summary>A monster that stands still, with more hit points than any test takes.</summary>
    public NormalMonsterObj monster(float x)
    {
        var row = new MonsterRowHandle(10001);
        var made = new NormalMonsterObj();
        made.setRecyclable(true);
        made.build(Layout.normal);
        made.toEmpty();
        Assert.True(made.build(row, NamedResCache<MonsterSprDefine>.get(row.boundRow.name)));
        made.setup(MonsterGrade.normal, 100);
        made.setPosition(x, 0, 0);
        made.toRun();
        made.moves.clearMovers();
        monsters.add(made);
        return made;
    }

    /// <summary>The kind of arrow, which the hero has now.</summary>
    public ArrowShooter slot(int kind)
    {
        User.hero.arrows.findArrow(kind)!.setOwnState(1);
        return Hero.bow.slots.First(slot => slot.arrow.kindId == kind);
    }

    /// <summary>Lets one arrow fly and hit.</summary>
    public void hit(int kind)
    {
        var arrow = slot(kind).fire()!;
        for (var i = 0; i < 200 && arrow.isRunning; i++) step();
        Assert.True(arrow.isWait);
    }

    public void step(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            monsters.update(GameTime.FixedStep);
            test.step();
        }
    }

    public void Dispose()
    {
        test.Dispose();
        content.Dispose();
    }

    /// <summary>A battle in which nobody comes and nothing ends.</summary>
    sealed class StillMode(Director director, HeroStage stage) : StageMode(0, director)
    {
        public override bool isInBattleState => true;

        public override bool paysSoulDrops => true;

        public override bool hasTimedSpawnPart => stage.IsCrowded;
    }
}
