namespace Assets.G.gui.sound;

/// <summary>Interface sounds; each name is also that of its recipe.</summary>
public enum UISoundID
{
    none,
    Click_Standard_01,
    Menu_Select_00,
    but_001_fins,
    but_005_fins,
    Slide_Sharp_02,
    but_003,
    but_004,
    max,
}

/// <summary>Gives the widget on its object a sound.</summary>
public sealed class Bhv : Lib.gui.sound.BaseBhv
{
    public UISoundID eID { get; init; }

    public override int SoundID => (int)eID;
}
