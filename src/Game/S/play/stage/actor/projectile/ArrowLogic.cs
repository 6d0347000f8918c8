namespace Assets.S.play.stage.actor.projectile;

/// <summary>An arrow of the hero.</summary>
public abstract class ArrowLogic : ProjectileLogic;
