namespace Assets.game.user.buff;

/// <summary>Buffs that run for a time.</summary>
public sealed class BuffList : GameSection;
