namespace Assets.game.hero;

/// <summary>How a purchase for the hero can end, beside the codes of every query.</summary>
public static class GrowthCode
{
    /// <summary>Owned already, or not owned yet.</summary>
    public const int WrongState = 1011;
    public const int NoProduct = 1101;
    public const int Maximum = 10001;
    public const int Locked = 10011;
    public const int GoldShort = 20001;
    public const int GemsShort = 20002;
    public const int SoulsShort = 20003;
}
