namespace Assets.game.user;

/// <summary>The town behind the wall: its people, influence and taxes.</summary>
public sealed class TownSection : GameSection
{
    public long influence => 1;

    public long highestInfluence => 1;

    public BigInt population => 0;

    public bool raiseInfluence(int amount) => false;
}
