namespace Assets.Lib.sound;

/// <summary>Plays sounds by their ids in the sound table. None is registered yet, so the game is silent.</summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    /// <summary>False for an id that isn't registered.</summary>
    public bool playFx(int id) => false;

    /// <summary>False for an id that isn't registered.</summary>
    public bool playUi(int id) => false;
}
