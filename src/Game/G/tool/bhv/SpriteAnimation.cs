using Assets.Framework.res;

namespace Assets.G.tool.bhv;

/// <summary>Plays clips of the game's sheets.</summary>
public class SpriteAnimation : Lib.tool.bhv.SpriteAnimation
{
    public void changeSprAni(SprAniClip clip, bool restart = true) => changeSprAni(clip.spr_map?.sprites, clip.interval_time, clip.loop, restart);
}
