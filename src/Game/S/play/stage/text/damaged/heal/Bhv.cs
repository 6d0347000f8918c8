namespace Assets.S.play.stage.text.damaged.heal;

/// <summary>Points that come back.</summary>
public sealed class Bhv() : damaged.Bhv(moss, 18, rising(44));
