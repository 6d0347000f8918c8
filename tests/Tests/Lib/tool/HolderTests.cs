/*
 * Checks small value holders: masked numbers that must come back unchanged, triggers that fire
 * once, and bit flags.
 */
namespace Tests.Lib.tool;

public class HolderTests
{
    [Fact]
    public void Masked_numbers_come_back_whole()
    {
        using var world = new TestWorld();
        foreach (var n in (long[])[0, -1, 7, long.MinValue, long.MaxValue])
        {
            Assert.Equal(n, new MaskedLong(n).get());
            // The cast keeps the low 32 bits, so long.MaxValue is tested as -1 and long.MinValue
            // as 0.
            Assert.Equal((int)n, new MaskedInt((int)n).get());
            Assert.Equal((BigInt)n, new MaskedBigInt(n).get());
        }
        var amount = new MaskedBigInt();
        // Unlike MaskedInt, which starts at 0, the big number starts as null and can be set back
        // to null.
        Assert.Null(amount.get());
        var large = -BigInt.parse("1" + new string('0', 60));
        amount.set(large);
        Assert.Equal(large, amount.get());
        amount.set(null);
        Assert.Null(amount.get());
        Assert.Equal((false, true, 0), (new MaskedBool().get(), new MaskedBool(true).get(), new MaskedInt().get()));
    }

    [Fact]
    public void A_trigger_fires_once_when_its_time_has_come()
    {
        var count = 0;
        var trigger = new TimeTrigger(2, () => count++);
        trigger.update(1.9f);
        Assert.Equal(0, count);
        trigger.update(2);
        trigger.update(3);
        Assert.Equal(1, count);
        // Only a reset arms the trigger again; the update just before it had no effect.
        trigger.reset();
        trigger.update(3);
        Assert.Equal(2, count);

        var silent = new TimeTrigger();
        silent.update(9);
        Assert.False(silent.fired);

        var countdown = new CountdownTrigger(1, () => count++);
        for (var i = 0; i < 2; i++) countdown.update(0.4f);
        Assert.Equal(2, count);
        // After 0.8 of 1 second this third step fires; the fourth doesn't, and the remaining time
        // rests at 0.
        countdown.update(0.4f);
        countdown.update(0.4f);
        Assert.Equal((3, 0), (count, countdown.remainTime));
    }

    [Fact]
    public void Flags_answer_for_masks()
    {
        var bits = new BitFlags();
        // An empty mask is contained in every set of flags but meets none of them.
        Assert.True(bits.isEmpty && bits.hasAll(0) && !bits.hasAny(0));
        bits.set(0b110, true);
        bits.set(0b010, false);
        Assert.Equal((0b100, false, true), (bits.flags, bits.hasAll(0b110), bits.hasAny(0b110)));
    }
}
