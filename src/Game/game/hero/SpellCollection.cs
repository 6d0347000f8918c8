using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The hero's spells.</summary>
public sealed class SpellCollection : GameSection
{
    /// <summary>Those that can be cast in battle, in the order of their table.</summary>
    public IReadOnlyList<IBattleSpell> spells { get; } = [];
}
