using Assets.game.user;
using Assets.S.play.ui.common.basic.label_value;

namespace Assets.S.play.ui.common.user.hero.label_value;

/// <summary>The bow's attack power. The base value leaves out what works only for a while.</summary>
public sealed class BowDamage : Damage
{
    static game.hero.BowView bow => UserDataHolder.user.hero.bow.view;

    protected override BigInt numberValue => Type == DamageReading.base_value ? bow.attackPower.primary : bow.attackPower.secondary;

    protected override BigInt wholeValue => Type == DamageReading.base_value ? bow.displayAttackPower : bow.displayAttackPowerCurrent;
}

/// <summary>What all arrows do in a second.</summary>
public sealed class Dps : Damage
{
    static game.hero.HeroStats stats => UserDataHolder.user.hero.statsView;

    protected override BigInt numberValue => Type == DamageReading.base_value ? stats.totalArrowSecond : stats.totalArrowDamage;

    protected override BigInt wholeValue => numberValue / BigIntConst.Thousand;
}
