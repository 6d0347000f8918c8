namespace Ashbow;

/// <summary>
/// Walkers on the dusk meadow, followed by the camera. Everything moves in fixed steps, which no screen matches:
/// whoever changes the drawing looks here whether it still glides.
/// </summary>
static class TestScene
{
    /// <summary>The layers with their speeds beside the ground's.</summary>
    static readonly (string Picture, float Scroll, SortingLayer Layer)[] layers =
    [
        ("dusk_0_sky", 0, SortingLayer.Background), ("dusk_1_clouds", 0.08f, SortingLayer.Background), ("dusk_2_hills", 0.2f, SortingLayer.Background),
        ("dusk_3_trees", 0.45f, SortingLayer.Background), ("dusk_4_ground", 1, SortingLayer.Background), ("dusk_6_front", 1.15f, SortingLayer.StageFx),
    ];

    const float width = 1600;

    /// <summary>Stage units for a pixel of a figure.</summary>
    const float stageUnit = 0.4f;

    [Template("scene/test")]
    static Node build()
    {
        var stage = new Node("stage") { Smooth = true };
        var camera = new Camera { Sees = stage, Smooth = true, Components = [new Walk(60)] };
        for (var i = 0; i < layers.Length; i++)
        {
            var (picture, scroll, layer) = layers[i];
            var strip = stage.addChild(new Node { Components = [new Scroll(camera, scroll)] });
            foreach (var x in (ReadOnlySpan<float>)[-width, 0, width])
                strip.addChild(new StageSprite { Sprite = World.Current.Resources.sprite($"backgrounds/{picture}"), Layer = layer, Order = i, X = x });
        }
        stage.addChild(walker("g/hero_skin/hero/run", -150, -120, 60));
        stage.addChild(walker("play/monster/wick_goblin/move", 330, -100, -20));
        stage.addChild(walker("play/monster/paper_boar/move", 520, -130, -30));
        stage.addChild(walker("play/monster/lamp_moth/move", 700, -60, -25));
        return new("test") { Children = [stage, camera] };
    }

    /// <summary>A figure with its foot at the given place.</summary>
    static StageSprite walker(string clip, float x, float y, float speed)
    {
        var frames = World.Current.Resources.sprite(clip)!.Frames;
        return new()
        {
            Sprite = frames[0],
            Layer = SortingLayer.StageUnit,
            LocalPosition = new(x, y + frames[0].Size.Y / 2 * stageUnit, y),
            LocalScale = new(frames[0].PixelsPerUnit * stageUnit),
            Components = [new Walk(speed), new Frames(frames)],
        };
    }

    /// <summary>Moves its object along x.</summary>
    sealed class Walk(float speed) : Component, IFixedStep
    {
        public void fixedStep(float dt) => Node.X += speed * dt;
    }

    /// <summary>Shows the frames of a sheet one after the other.</summary>
    sealed class Frames(IReadOnlyList<Sprite> frames) : Component, IFixedStep
    {
        const float secondsPerFrame = 0.08f;

        float time;

        public void fixedStep(float dt)
        {
            time += dt;
            ((StageSprite)Node).Sprite = frames[(int)(time / secondsPerFrame) % frames.Count];
        }
    }

    /// <summary>Keeps a strip of three equal pictures around the camera.</summary>
    sealed class Scroll(Camera camera, float speed) : Component, IFixedStep
    {
        float turns;

        public void fixedStep(float dt)
        {
            Node.X = camera.X * (1 - speed) + turns * width;
            if (camera.X - Node.X < width / 2) return;
            // The next picture takes the place of this one, which looks the same.
            Node.shift(new(width, 0));
            turns++;
        }
    }
}
