namespace Engine;

/// <summary>
/// Plays named clips on the object and those below it. The first clip of a layer is its default: it runs whenever
/// the object has become active, unless another one was chosen while it was inactive.
/// </summary>
public sealed class Animator : AnimationClock
{
    static readonly WorldValue<List<string>?> missing = new();

    readonly Layer[] layers;
    readonly Dictionary<string, float> parameters = [];

    public Animator(params Clip[] clips) : this([clips]) { }

    Animator(Clip[][] layers) => this.layers = [.. layers.Select((clips, i) => new Layer(this, i, clips))];

    /// <summary>Collects "object: state" for each state that is played but doesn't exist, for tests over all layouts.</summary>
    public static List<string>? Missing { get => missing.Value; set => missing.Value = value; }

    /// <summary>Layers run side by side and should move different things.</summary>
    public static Animator layered(params Clip[][] layers) => new(layers);

    /// <summary>Factor on the unscaled time; 0 holds everything.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Name of layer 0's state, or "" without clips.</summary>
    public string StateName => layers[0].Current?.Name ?? "";

    /// <summary>How far layer 0's state has come, in parts of its length. It goes on past 1, also when nothing moves any more.</summary>
    public float NormalizedTime => layers[0].NormalizedTime;

    /// <summary>Starts the state from its beginning, in whichever layers have it. Elsewhere nothing changes.</summary>
    public bool play(string state) => start(state, restart: true);

    /// <summary>Like <see cref="play"/>, but a state that runs already goes on.</summary>
    public bool keepPlaying(string state) => start(state, restart: false);

    public void setFloat(string parameter, float value) => parameters[parameter] = value;

    public float getFloat(string parameter) => parameters.GetValueOrDefault(parameter);

    protected override void started()
    {
        foreach (var layer in layers) layer.start();
    }

    protected override void advance(float dt)
    {
        foreach (var layer in layers) layer.advance(dt * Speed);
    }

    bool start(string state, bool restart)
    {
        var found = false;
        foreach (var layer in layers)
        {
            if (layer.find(state) is not { } clip) continue;
            found = true;
            if (restart || layer.Current != clip || layer.IsOver) layer.play(clip);
        }
        if (!found) Missing?.Add($"{Node.Name}: {state}");
        return found;
    }

    /// <summary>Clips of which one runs at a time.</summary>
    sealed class Layer(Animator owner, int number, Clip[] clips)
    {
        Node?[] targets = [];

        /// <summary>In double precision: a sign may turn for days, and single steps would be lost in a large number.</summary>
        double time;
        bool isChosen;

        public Clip? Current { get; private set; }

        public float NormalizedTime => Current == null ? 0 : (float)(position() / Current.Seconds);

        public bool IsOver => Current is { Loop: false, TimeParameter: null } && time >= Current.Seconds;

        public Clip? find(string name)
        {
            foreach (var clip in clips)
                if (clip.Name == name) return clip;
            return null;
        }

        /// <summary>Parents become active before their children, so a window's show hook may choose the clip first.</summary>
        public void start()
        {
            if (!isChosen && clips.Length > 0) play(clips[0]);
            isChosen = false;
        }

        public void play(Clip clip)
        {
            if (Current is { } old)
            {
                var left = info(old);
                foreach (var behaviour in old.Behaviours) behaviour.onStateExit(owner, left, number);
                for (var i = 0; i < old.Tracks.Count; i++)
                    if (targets[i] is { } node) old.Tracks[i].reset(node);
            }
            Current = clip;
            time = 0;
            isChosen = !owner.IsLive;
            bind(clip);
            apply(clip);
            var entered = info(clip);
            foreach (var behaviour in clip.Behaviours) behaviour.onStateEnter(owner, entered, number);
        }

        public void advance(float dt)
        {
            if (Current is not { } clip) return;
            var settled = IsOver;
            time += dt;
            if (!settled) apply(clip);
        }

        /// <summary>Seconds since the start; with a parameter, where that has put the clip.</summary>
        double position() => Current!.TimeParameter is { } p ? owner.getFloat(p) * Current.Seconds : time;

        void apply(Clip clip)
        {
            var at = position();
            // A whole number of rounds shows the end of the clip when a parameter drives it, else its start.
            if (clip is { Loop: true, TimeParameter: null }) at %= clip.Seconds;
            for (var i = 0; i < clip.Tracks.Count; i++)
                if (targets[i] is { } node) clip.Tracks[i].apply(node, (float)at);
        }

        void bind(Clip clip)
        {
            if (targets.Length < clip.Tracks.Count) targets = new Node?[clip.Tracks.Count];
            for (var i = 0; i < clip.Tracks.Count; i++)
            {
                var path = clip.Tracks[i].Path;
                targets[i] = path == "" ? owner.Node : owner.Node.child(path);
                if (targets[i] == null) World.Current.Log.error($"The clip '{clip.Name}' moves '{path}', which isn't below '{owner.Node.Name}'.");
            }
        }

        StateInfo info(Clip clip) => new(clip.Name, NormalizedTime, clip.Seconds, owner.Speed, clip.Loop);
    }
}
