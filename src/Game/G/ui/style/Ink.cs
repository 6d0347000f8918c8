namespace Assets.G.ui.style;

/// <summary>The colours of texts on paper and felt.</summary>
public static class Ink
{
    /// <summary>Titles and numbers on paper.</summary>
    public static readonly Color Dark = Color.hex("2B2230");

    /// <summary>Descriptions on paper.</summary>
    public static readonly Color Soft = Color.hex("6B5648");

    /// <summary>Everything on felt, slate and coloured card.</summary>
    public static readonly Color Bone = Color.hex("FFF6E3");

    /// <summary>Captions on felt.</summary>
    public static readonly Color Muted = Color.hex("B9A9C2");

    /// <summary>A value that gets better.</summary>
    public static readonly Color Good = Color.hex("3F5A26");

    /// <summary>A price that the purse doesn't cover.</summary>
    public static readonly Color Short = Color.hex("A53020");

    /// <summary>On card that can't be used.</summary>
    public static readonly Color Dim = Color.hex("54402F");

    /// <summary>The edge of numbers that stand over pictures.</summary>
    public static readonly Color Edge = Color.hex("18111C");
}
