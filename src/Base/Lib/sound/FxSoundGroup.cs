using Assets.Lib.gameobj;

namespace Assets.Lib.sound;

public enum FxGroupState { none, active }

/// <summary>One effect sound: loaded when it is first needed, and kept from being played too often.</summary>
public sealed class FxSoundGroup(VolumeNode parentVolume, string res_path) : SoundGroup(parentVolume)
{
    readonly List<string> tags = [];
    GameObjectPool? pool;
    FxBhv? single;
    float interval, cooldown;

    public FxGroupState state { get; private set; }

    public FxSoundGroup addTags(params ReadOnlySpan<string> names)
    {
        tags.AddRange(names);
        return this;
    }

    /// <summary>Tags with "," between them.</summary>
    public FxSoundGroup addTags(string names) => addTags(names.Split(','));

    public bool hasTag(string name) => tags.Contains(name);

    /// <summary>False for a group without tags, whatever is asked.</summary>
    public bool hasAllTags(params ReadOnlySpan<string> names)
    {
        if (tags.Count == 0) return false;
        foreach (var name in names)
            if (!tags.Contains(name)) return false;
        return true;
    }

    public bool load() => setState(FxGroupState.active);

    public bool unload() => setState(FxGroupState.none);

    /// <summary>False when the group is in this state already.</summary>
    public bool setState(FxGroupState target)
    {
        if (target == state) return false;
        state = target;
        if (target == FxGroupState.active) build();
        else clear();
        return true;
    }

    /// <summary>False when the last play is too recent, or there is nothing to play.</summary>
    public bool play()
    {
        load();
        if (cooldown > 0) return false;
        var sound = pool == null ? single : pool.take<FxBhv>();
        if (sound == null) return false;
        if (pool != null) sound.setFadeFactor(SoundManager.Inst.joinCrowd());
        sound.play(this);
        cooldown = interval;
        return true;
    }

    public void stop()
    {
        foreach (var sound in playing()) sound.stop();
    }

    public void tick(float dt)
    {
        if (state == FxGroupState.active && cooldown > 0) cooldown = Math.Max(0, cooldown - dt);
    }

    protected override void onVolumeChanged()
    {
        foreach (var sound in playing()) sound.updateInputVolume(this);
    }

    IEnumerable<FxBhv> playing() =>
        pool != null ? pool.getInstances().Where(static node => node.Active).Select(static node => node.get<FxBhv>()!) : single != null ? [single] : [];

    void build()
    {
        if (World.Current.Resources.template(res_path) is not { } template || template().get<FxBhv>() is not { } settings) return;
        interval = settings.IntervalTime;
        var lasting = World.Current.Scenes.Lasting;
        if (settings.UsePool) pool = new(lasting, template, settings.ReserveCount, extendable: true);
        else lasting.addChild<Node>(single = settings);
    }

    void clear()
    {
        pool?.destroyAll();
        single?.Node.destroy();
        (pool, single, interval, cooldown) = (null, null, 0, 0);
    }
}
