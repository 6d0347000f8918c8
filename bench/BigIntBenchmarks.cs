using Assets.Lib.core;

namespace Bench;

/// <summary>Damage and gold as battle computes them: a bonus per mille, a sum, a comparison.</summary>
abstract class BigIntBenchmark(string name, BigInt number) : Benchmark
{
    readonly BigInt limit = number * 3;
    BigInt total;

    public override string Name => $"big integer: {name}";

    public override void run()
    {
        total += number * 1250 / 1000;
        if (total > limit) total -= limit;
    }
}

sealed class SmallBigInt() : BigIntBenchmark("18 digits", 123_456_789_012_345_678);

sealed class MiddleBigInt() : BigIntBenchmark("30 digits", (BigInt)123_456_789_012_345_678 * 1_000_000_000_000);

sealed class LargeBigInt() : BigIntBenchmark("60 digits", (BigInt)123_456_789_012_345_678 * 1_000_000_000_000_000_000 * 1_000_000_000_000_000_000 * 1_000_000);
