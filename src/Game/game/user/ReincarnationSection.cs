namespace Assets.game.user;

/// <summary>Souls of this life, and how often the hero began anew.</summary>
public sealed class ReincarnationSection : GameSection
{
    public long reincarnationCount => 0;
}
