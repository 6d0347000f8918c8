namespace Assets.S.play.stage.actor.projectile;

/// <summary>What a hero's spell sends out.</summary>
public abstract class HeroSpellPjtLogic : ProjectileLogic;
