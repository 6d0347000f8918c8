using Assets.data.table;
using Assets.game.local;

namespace Assets.G.local;

/// <summary>Gives the text on its object the looks of the game's language.</summary>
public abstract class LocalizedTextHeaderAbsBhv : Component, IAwake
{
    public bool UseText { get; init; }

    public bool UseFontSize { get; init; }

    public bool UseSpacingY { get; init; }

    public abstract int CompFontSize { get; set; }

    public abstract string CompText { get; set; }

    public abstract int CompSpacingY { get; set; }

    public abstract void updateComponent();

    void IAwake.awake() => updateComponent();
}

/// <summary>Chooses among the <typeparamref name="T"/>s on its object, one for each language that differs.</summary>
public abstract class LocalizedTextHeaderBaseBhv<T> : LocalizedTextHeaderAbsBhv where T : LocalizedTextBaseBhv
{
    List<T>? looks;

    public Language CurLang => LanguageMgr.Inst.language;

    public T? CurLocalizedLabel => (looks ??= [.. Node.Components.OfType<T>()]).Find(look => look.Language == CurLang);

    public FontKind CurFont => CurLocalizedLabel?.Font ?? DefaultFont;

    public TextSetKind CurTextSet => CurLocalizedLabel?.TextSet ?? DefaultTextSet;

    public int CurFontSize => CurLocalizedLabel?.FontSize ?? 0;

    public int CurSpacingY => CurLocalizedLabel?.SpacingY ?? -1;

    public string? CurText => CurLocalizedLabel?.Text;

    public virtual FontKind DefaultFont => FontResources.kindOf(CurLang);

    public virtual TextSetKind DefaultTextSet => FontResources.lettersOf(CurLang);

    public void clearText() => CompText = "";

    /// <summary>What labels and texts on the stage take alike.</summary>
    protected void takeSizeAndText()
    {
        if (UseFontSize && CurFontSize > 0) CompFontSize = CurFontSize;
        if (UseText) CompText = CurText ?? "";
    }
}
