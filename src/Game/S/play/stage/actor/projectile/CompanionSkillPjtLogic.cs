namespace Assets.S.play.stage.actor.projectile;

/// <summary>What a companion's skill sends out.</summary>
public abstract class CompanionSkillPjtLogic : ProjectileLogic;
