namespace Assets.Lib.tool;

// What belongs to one unit. A chance of the whole or more always hits, one of 0 or less never, both without a draw.
public static partial class RateMath
{
    public static class PerBillion
    {
        public const long Certain = billion;

        public static double toRatio(long value) => value * 1e-9;

        public static bool rollChance(long chance) =>
            chance > 0 && (chance >= billion || Rand.rangeLong(0, billion) < chance);
    }

    public static class PerMillion
    {
        public static float toRatio(long value) => value * 1e-6f;

        public static bool rollChance(long chance) => chance > 0 && (chance >= million || Rand.next(million) < chance);
    }

    public static class PerMille
    {
        public static float toRatio(int value) => value * 0.001f;

        public static bool rollChance(int chance) => chance > 0 && (chance >= thousand || Rand.next(thousand) < chance);

        public static int toPercent(int value) => value / 10;

        public static BigInt toPercent(BigInt value) => value / 10;

        /// <summary>What is missing to the whole.</summary>
        public static int complement(int value) => thousand - value;
    }

    public static class Percent
    {
        public static float toRatio(int value) => value * 0.01f;

        public static bool rollChance(int chance) => chance > 0 && (chance >= hundred || Rand.next(hundred) < chance);
    }
}
