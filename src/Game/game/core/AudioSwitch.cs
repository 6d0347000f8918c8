using Assets.Lib.sound;

namespace Assets.game.core;

/// <summary>The player's switches for music and for all other sounds.</summary>
public sealed class AudioSwitch : Singleton<AudioSwitch>
{
    float musicOn = 1, soundOn = 1;
    int musicFactor, fxFactor, uiFactor;

    public void setMusicOn(bool on)
    {
        if (!change(ref musicOn, on)) return;
        SoundManager.Inst.musicVolume.factors.addOrSet(ref musicFactor, musicOn);
    }

    public void setSoundOn(bool on)
    {
        if (!change(ref soundOn, on)) return;
        SoundManager.Inst.fxVolume.factors.addOrSet(ref fxFactor, soundOn);
        SoundManager.Inst.uiVolume.factors.addOrSet(ref uiFactor, soundOn);
    }

    static bool change(ref float value, bool on)
    {
        var next = on ? 1f : 0f;
        if (value == next) return false;
        value = next;
        return true;
    }
}
