using Assets.S.play.stage.screen;
using BarrierLayout = Assets.S.play.stage.actor.unit.enemy_barrier.Layout;
using MercenLayout = Assets.S.play.stage.actor.unit.mercen.Layout;
using MonsterLayout = Assets.S.play.stage.actor.unit.monster.Layout;
using SoundLayout = Assets.G.gui.sound.Layout;

namespace Assets.S.play;

static class Layout
{
    /// <summary>The ground's place when the camera stands at the left end: the view is 800 wide, and actors walk in its lower part.</summary>
    const float groundX = -400, groundY = -100;

    static readonly Clip rest = new("rest", 1);

    /// <summary>The camera shakes after a hit.</summary>
    static readonly Clip cameraShake = new Clip("vib", 0.3f)
        .x([(0, 0), (0.05f, 7), (0.1f, -6), (0.16f, 4), (0.22f, -3), (0.3f, 0)])
        .y([(0, 0), (0.04f, -5), (0.1f, 4), (0.17f, -3), (0.3f, 0)]);

    /// <summary>The stage shakes under a heavy step.</summary>
    static readonly Clip stageShake = new Clip("vib", 0.4f)
        .field<StageBhv>((stage, shift) => stage.DirectingCameraSkeletonPos = shift, [(0, 0), (0.05f, 9), (0.12f, -8), (0.2f, 5), (0.3f, -3), (0.4f, 0)]);

    [Template("scene/play")]
    static Node build()
    {
        Node ground, rig;
        StageSprite sheet;
        Curtain curtain;
        Camera camera;
        Canvas ui;
        var stage = new Node("Stage")
        {
            Smooth = true,
            Children =
            [
                ground = new("Ground") { LocalPosition = new(groundX, groundY, 0) },
                curtain = new(),
                sheet = new()
                {
                    Name = "Screen",
                    Sprite = Sprite.Plain,
                    Color = Color.Clear,
                    Layer = SortingLayer.Overlay,
                    Components = [new ScreenBhv { Curtain = curtain, HeroDamagedColor = Color.hex("E8503A").withAlpha(0.45f) }],
                },
            ],
        };
        stage.add(new StageBhv
        {
            Ground = ground,
            Screen = sheet.get<ScreenBhv>()!,
            HeroPf = HeroBhv.layout,
            MonsterNormalPf = MonsterLayout.normal,
            MonsterDefensePf = MonsterLayout.defense,
            MercenPf = MercenLayout.build,
            EnemyBarrierPf = BarrierLayout.build,
        });
        stage.add(new Animator(rest, stageShake));
        rig = new("StageCameraDirector")
        {
            Smooth = true,
            Children = [camera = new() { Name = "StageCamera", Sees = stage, Components = [new Animator(rest, cameraShake)] }],
        };
        ui = PlayUi.layout();
        var map = new MinimapBhv().Node;
        // A canvas of its own below the interface.
        var minimapCamera = new Canvas { Name = "MinimapCamera", Order = -1, Active = false, Children = [map] };
        // The scene object wakes before the stage, which asks it for time and camera.
        return new("play")
        {
            Components = [new Bhv { Stage = stage, StageCameraDirector = rig, StageCamera = camera, UI = ui, MinimapCamera = minimapCamera, Minimap = map }],
            Children =
            [
                // Dialogs stand under the first canvas that is shown: that must never be the map's, which comes and goes.
                stage, rig, ui, minimapCamera,
                SoundLayout.music("bgm-normal", "music/normal"), SoundLayout.music("bgm-farming", "music/farming"), SoundLayout.music("bgm-defense", "music/defence"),
            ],
        };
    }
}
