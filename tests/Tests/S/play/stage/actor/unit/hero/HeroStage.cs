using Assets.game.user;
using Assets.S.play.stage;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.hero;
using ScreenBhv = Assets.S.play.stage.screen.Bhv;

namespace Tests.S.play.stage.actor.unit.hero;

/// <summary>The real hero with the game's own tables and pictures on a stage where nothing else happens.</summary>
sealed class HeroStage : IDisposable
{
    readonly TestWorld test = new();
    readonly PackedContent content = PackedContent.beside();

    public HeroStage()
    {
        test.World.Resources.Content = content;
        User = UserDataHolder.Inst.createUserData();
        Node ground, rig;
        Camera camera;
        var stage = new Node("Stage");
        var screen = new StageSprite { Components = [new ScreenBhv()] };
        ground = stage.addChild(new Node("Ground"));
        stage.addChild(screen);
        stage.add(new Assets.S.play.stage.Bhv { Ground = ground, Screen = screen.get<ScreenBhv>()!, HeroPf = Assets.S.play.stage.actor.unit.hero.Bhv.layout });
        rig = new() { Children = [camera = new()] };
        test.load(new Node
        {
            Components = [new Assets.S.play.Bhv { Stage = stage, StageCameraDirector = rig, StageCamera = camera }],
            Children = [stage, rig],
        });
        Hero = Stage.HeroObj;
        Hero.toWait();
        Hero.toRun();
    }

    public GameUserData User { get; }

    public HeroLogic Hero { get; }

    public static Assets.S.play.stage.Bhv Stage => Assets.S.play.Bhv.StageBhv;

    public static IEnumerable<ArrowLogic> Flying => Stage.RunningActors.items.OfType<ArrowLogic>();

    public void step(int count = 1) => test.step(count);

    public void Dispose()
    {
        test.Dispose();
        content.Dispose();
    }
}
