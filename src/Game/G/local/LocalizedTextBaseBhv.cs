using Assets.data.table;
using Assets.game.local;

namespace Assets.G.local;

/// <summary>How the text on its object looks in one language. The header beside it chooses among several.</summary>
public abstract class LocalizedTextBaseBhv : Component
{
    public required Language Language { get; init; }

    public FontKind Font { get; init; }

    public TextSetKind TextSet { get; init; }

    /// <summary>0 leaves it.</summary>
    public int FontSize { get; init; }

    public string? Text { get; init; }

    /// <summary>Below 0 leaves it.</summary>
    public int SpacingY { get; init; } = -1;

    public LocalizedTextHeaderAbsBhv? AbsHeader => get<LocalizedTextHeaderAbsBhv>();
}
