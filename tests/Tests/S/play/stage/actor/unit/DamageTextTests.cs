using Assets.S.play.stage.actor.unit;

namespace Tests.S.play.stage.actor.unit;

public class DamageTextTests : IDisposable
{
    readonly ActorStage stage = new();
    readonly DamageTextBatcher batcher;

    public DamageTextTests() => batcher = new(stage.unit());

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Quick_hits_are_summed_and_ticks_join_them_after_half_a_second()
    {
        for (var i = 0; i < 3; i++) batcher.addNormal(10_000);
        batcher.addEffect(1_000);
        Assert.Equal("30", after(0.05f));
        batcher.addNormal(10_000);
        batcher.addCritical(70_000);
        Assert.Equal("30 70!", after(0.05f));
        batcher.addNormal(10_000);
        Assert.Equal("30 20 70!", after(0.11f));
        batcher.addEffect(1_000);
        Assert.Equal("30 20 70!", after(0.31f));
        Assert.Equal("30 20 2 70!", after(0.01f));
        Assert.Equal("30 20 2 70!", after(5));
    }

    [Fact]
    public void A_companions_numbers_hang_on_him_and_small_heals_are_gathered()
    {
        batcher.setAttached(true).addNormal(5_000);
        batcher.addHeal(1_000);
        Assert.Equal("-5", after(0.5f));
        batcher.addHeal(2_000);
        Assert.Equal("-5 +3", after(0.5f));
    }

    /// <summary>All numbers that have been shown so far, critical ones last.</summary>
    string after(float seconds)
    {
        batcher.update(seconds);
        var texts = new List<StageText>();
        PlayBhv.StageBhv.Ground.findAll(texts);
        return string.Join(' ', texts.Select(t => t.Text));
    }
}
