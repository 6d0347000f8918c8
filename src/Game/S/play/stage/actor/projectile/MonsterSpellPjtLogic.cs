namespace Assets.S.play.stage.actor.projectile;

/// <summary>What a monster's spell sends out.</summary>
public abstract class MonsterSpellPjtLogic : ProjectileLogic;
