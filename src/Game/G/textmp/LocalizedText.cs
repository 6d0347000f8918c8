using Assets.data.table;
using Assets.G.local;
using Assets.game.local;

namespace Assets.G.textmp;

/// <summary>How the text on the stage on its object looks in one language.</summary>
public sealed class LocalizedText : LocalizedTextBaseBhv;

/// <summary>Gives the text on the stage on its object the font, size and text of the game's language. Its lines keep their distance.</summary>
public sealed class LocalizedTextHeader : LocalizedTextHeaderBaseBhv<LocalizedText>
{
    public StageText TextMP => (StageText)Node;

    public override int CompFontSize { get => (int)TextMP.Size; set => TextMP.Size = value; }

    public override string CompText { get => TextMP.Text; set => TextMP.Text = value; }

    public override int CompSpacingY { get => (int)TextMP.LineSpacing; set => TextMP.LineSpacing = value; }

    public override TextSetKind DefaultTextSet => base.DefaultTextSet == TextSetKind.text25 ? TextSetKind.in_game25 : base.DefaultTextSet;

    public override void updateComponent()
    {
        if (CurLang is Language.none or Language.max) return;
        TextMP.Font = CurFont == FontKind.none || CurTextSet == TextSetKind.none
            ? FontResources.find(FontResources.StageTexts, FontKind.BMH, Language.en, TextSetKind.a25)
            : FontResources.find(FontResources.StageTexts, CurFont, CurLang, CurTextSet);
        takeSizeAndText();
    }
}
