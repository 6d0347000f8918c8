namespace Assets.Lib.core;

/// <summary>The big integers that rules use by name.</summary>
public static class BigIntConst
{
    public static readonly BigInt Zero = 0, One = 1, Two = 2, Three = 3, Four = 4, Five = 5, Six = 6, Seven = 7, Eight = 8, Nine = 9;
    public static readonly BigInt Ten = 10, Fifteen = 15, Twenty = 20, TwentyFive = 25, Thirty = 30, Fifty = 50;
    public static readonly BigInt Hundred = 100, HundredFifty = 150, TwoHundred = 200, TwoHundredFifty = 250, ThreeHundred = 300, FiveHundred = 500;
    public static readonly BigInt Thousand = 1000, TwoThousand = 2000, ThreeThousand = 3000, FiveThousand = 5000;
    public static readonly BigInt TenThousand = 10_000, HundredThousand = 100_000, Million = 1_000_000;
}
