namespace Assets.Framework.res;

/// <summary>Base of what a "define" file tells about a figure: above all, a sheet for each motion that it has.</summary>
public abstract class MotionDefine<TKind, TClip> : NamedRes where TKind : struct where TClip : SprAniClip
{
    readonly Dictionary<TKind, TClip> clips = [];

    /// <summary>There is something to show. To be asked after every <see cref="NamedResCache{T}.get"/>.</summary>
    public virtual bool ready => clips.Count > 0;

    public TClip? clip(TKind kind) => clips.GetValueOrDefault(kind);

    public bool has(TKind kind) => clip(kind) != null;

    public override void release()
    {
        foreach (var clip in clips.Values)
        {
            clip.spr_map?.release();
            clip.clear();
        }
        clips.Clear();
    }

    protected void setClip(TKind kind, TClip clip) => clips[kind] = clip;
}
