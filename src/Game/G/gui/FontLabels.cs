using Assets.data.table;
using Assets.game.local;

namespace Assets.G.gui;

/// <summary>Writes the label on its object in the font for words of any language.</summary>
public sealed class SystemLabel : Component, IAwake
{
    public Label Label => (Label)Node;

    public void updateComponent() => Label.Font = LanguageMgr.Inst.systemFont.font;

    void IAwake.awake() => updateComponent();
}

/// <summary>Writes the label on its object, a price, in the same numerals for each language.</summary>
public sealed class CurrencyLabel : Component, IAwake
{
    public Label Label => (Label)Node;

    public void updateComponent() => Label.Font = FontResources.find(FontResources.Bold);

    void IAwake.awake() => updateComponent();
}

/// <summary>Writes the label on its object as in English, whatever the game speaks.</summary>
public sealed class EnglishLabel : Component, IAwake
{
    public FontKind Font { get; init; } = FontKind.BMH;

    public TextSetKind TextSet { get; init; } = TextSetKind.a25;

    public Label Label => (Label)Node;

    /// <summary>Without such a font the label keeps its own.</summary>
    public void updateFont() => Label.Font = FontResources.find(FontResources.Labels, Font, Language.en, TextSet) ?? Label.Font;

    void IAwake.awake() => updateFont();
}
