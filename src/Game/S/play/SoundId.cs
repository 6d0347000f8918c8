namespace Assets.S.play;

/// <summary>All sounds of the sound table, each with the name of its recipe.</summary>
public static class SoundId
{
    public const int HeroDead = 100001, CompanionLevel = 100002, StepLeft = 100003, StepRight = 100004;
    public const int Reincarnation = 100101, DefenseBegins = 100102, Buff = 100103, Unlock = 100104, VictoryVoice = 100105,
        Coins = 100106, TutorialReward = 100108, Gems = 100109, Select = 100110, LevelUp = 100111, Souls = 100112,
        SoulsDelivered = 100113, CurtainCloses = 100114, CurtainOpens = 100115;
    public const int Enchanted = 100201, Bow = 100202, EnchantBegins = 100203, ArrowBought = 100204;
    public const int BowEvolved = 100301, BowImproved = 100302, BowFailed = 100303;
    public const int HitBomb = 100401, HitIce = 100402, Freeze = 100403, HitBig = 100404, HitEnergy = 100405,
        HitLightning = 100406, HitLight = 100407, HitPoison = 100408, HitSeed = 100409, Root = 100410, Flower = 100411,
        HitSharp = 100412, Hit = 100413, HitLava = 100414;
    public const int FallSmall = 100501, Fall = 100502, FallBig = 100503, BossEnters = 100504, BarrierBreaks = 100505,
        Blocked = 100506;
    public const int HeavyHit = 100601, EnergyWave = 100602, MagicArrow = 100603;
    public const int EnergyBall = 100701, GloomGathers = 100702;
    public const int Charge = 100801;
    public const int Recovery = 100901;
    public const int Attendance = 101001;
    public const int Quest = 101101;
    public const int Roulette = 101201, WheelStops = 101202;
    public const int CompanionHurt = 110001, CompanionShield = 110002, CompanionStepLeft = 110003, CompanionStepRight = 110004;
    public const int Slash = 111001, SlashHit = 111002;
    public const int Fireball = 112001, FireballHit = 112002;
    public const int Heal = 113001, Curse = 113002;
    public const int VampireBurst = 114001, Transfusion = 114002;
}
