namespace Assets.S.play.stage.actor.projectile;

/// <summary>Whatever flies over the stage and hits.</summary>
public abstract class ProjectileLogic : ActorObj;
