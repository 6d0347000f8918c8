using Assets.Framework.scene;
using Assets.Lib.jobs;

namespace Tests.Framework.scene;

public class SceneTests : IDisposable
{
    readonly TestWorld test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void The_live_scene_is_found_from_its_creation_to_its_end()
    {
        Assert.Null(Sample.Inst);
        var first = open();
        Assert.Same(first, Sample.Inst);
        var second = open();
        Assert.Same(second, Sample.Inst);
        Assert.True(first.isDestroyed);

        test.load(new Node());
        Assert.Null(Sample.Inst);
    }

    [Fact]
    public void One_global_object_outlives_all_scenes_and_hears_of_them()
    {
        open();
        open();
        Assert.Equal("create +scene -scene +scene", Notes.Inst.text);
        Assert.Single(test.World.Scenes.Lasting.Children, n => n.Name == "G");
    }

    [Fact]
    public void A_step_runs_the_workers_around_the_scenes_own_step_and_each_reads_the_time_scale_anew()
    {
        var scene = open();
        scene.timeScale.add(0.5f);
        scene.startWork(new Job().setOnUpdate((_, dt) => scene.note("work", dt)));
        scene.startSystemWork(new Job().setOnUpdate((_, dt) => scene.note("system", dt)));
        scene.startLateWork(new Job().setOnUpdate((_, dt) => scene.note("late", dt)));
        scene.startLateSystemWork(new Job().setOnUpdate((_, dt) => scene.note("late system", dt)));
        scene.Stepped = () => scene.timeScale.add(0.5f);

        test.step();

        Assert.Equal(["work 0.5", "system 1", "step 0.5", "late 0.25", "late system 1"], scene.Lines);
    }

    [Fact]
    public void Time_scales_multiply_for_their_real_seconds_and_end_with_the_scene()
    {
        var scene = open();
        scene.timeScaleJob(0.5f, 1);
        scene.timeScaleJob(0.5f, 2);
        scene.timeScaleJob(2, 0);
        Assert.Equal(0.5f, scene.timeScale.product);
        test.step(70);
        Assert.Equal(1, scene.timeScale.product);
        test.step(70);
        Assert.Equal(2, scene.timeScale.product);

        var scale = scene.timeScale;
        test.load(new Node());
        Assert.Equal(1, scale.product);
    }

    Sample open()
    {
        var scene = new Sample();
        test.load(new Node { Components = [scene] });
        return scene;
    }

    sealed class Notes : GlobalObjBase
    {
        public string text = "";

        public static Notes Inst => GlobalObjHolder<Notes>.Inst.obj;

        protected override void onCreate() => text = Inst == this ? "create" : "too early";

        protected override void onFrame() { }

        protected override void onFixedStep(float dt) { }

        protected override void onSceneCreate() => text += " +scene";

        protected override void onSceneRelease() => text += " -scene";
    }

    sealed class Sample : Bhv<Sample, Notes>
    {
        public List<string> Lines { get; } = [];

        public Action? Stepped { get; set; }

        public void note(string name, float dt) => Lines.Add($"{name} {dt / GameTime.FixedStep}");

        protected override void onCreate() { }

        protected override void onFrame() { }

        protected override void onRelease() { }

        protected override void onFixedStep(float dt)
        {
            note("step", dt);
            Stepped?.Invoke();
        }
    }
}
