namespace Assets.S.play.stage.actor.comp;

/// <summary>A sprite animation that belongs to an actor and follows its time.</summary>
public sealed class SpriteAnimation : G.tool.bhv.SpriteAnimation;
