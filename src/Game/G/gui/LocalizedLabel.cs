using Assets.data.table;
using Assets.G.local;
using Assets.game.local;

namespace Assets.G.gui;

/// <summary>How the label on its object looks in one language.</summary>
public sealed class LocalizedLabel : LocalizedTextBaseBhv;

/// <summary>Gives the label on its object the font, size, spacing and text of the game's language.</summary>
public sealed class LocalizedLabelHeader : LocalizedTextHeaderBaseBhv<LocalizedLabel>
{
    public Label Label => (Label)Node;

    public override int CompFontSize { get => (int)Label.Size; set => Label.Size = value; }

    public override string CompText { get => Label.Text; set => Label.Text = value; }

    public override int CompSpacingY { get => (int)Label.LineSpacing; set => Label.LineSpacing = value; }

    public override void updateComponent()
    {
        if (CurLang is Language.none or Language.max) return;
        Label.Font = FontResources.find(FontResources.Labels, CurFont, CurLang, CurTextSet)
            ?? (CurFont == FontKind.Arial ? FontResources.find(FontResources.BuiltIn) : LanguageMgr.Inst.systemFont.font);
        if (UseSpacingY && CurSpacingY >= 0) CompSpacingY = CurSpacingY;
        takeSizeAndText();
    }
}
