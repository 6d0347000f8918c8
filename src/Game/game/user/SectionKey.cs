namespace Assets.game.user;

/// <summary>Keys of the sections under the root. Every saved file holds them, so they never change.</summary>
static class SectionKey
{
    public const int Wallet = 1;
    public const int Hero = 101;
    public const int Stage = 201;
    public const int Town = 301;
    public const int Quests = 401;
    public const int Attendance = 501;
    public const int Reincarnation = 601;
    public const int Tutorial = 701;
    public const int Companions = 801;
    public const int Shop = 10001;
    public const int Buffs = 10101;
    public const int NewBadges = 20001;
    public const int HelpTips = 20101;
    public const int Statistics = 30001;
    public const int RatePrompt = 30101;
    public const int CloudReminder = 30201;
    public const int UserStatus = 30301;
}
