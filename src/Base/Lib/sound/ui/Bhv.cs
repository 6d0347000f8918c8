namespace Assets.Lib.sound.ui;

/// <summary>An interface sound.</summary>
public sealed class Bhv : SoundBhv;
