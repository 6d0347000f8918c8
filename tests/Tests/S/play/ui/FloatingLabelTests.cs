using Assets.Lib.gui;

namespace Tests.S.play.ui;

public class FloatingLabelTests
{
    [Theory]
    [InlineData(12_345_000, "Attack +12345")]
    [InlineData(123_456_789_000, "Attack +123b")]
    public void Gains_of_attack_power_rise_over_the_bow(long thousandths, string text)
    {
        using var world = new TestWorld();
        new TestTables().addText("u060", "id | en\n100001 | Attack +{v}\n100021 | Improved!").load();
        Label[] labels = [new(), new(), new()];
        var bow = new Node { LocalPosition = new(500, 30, 0) };
        var camera = new Camera { LocalPosition = new(400, 0, 0), Sees = bow };
        var rising = new Assets.S.play.ui.common.animated_label_pool.Bhv { target = bow, gameCamera = camera };
        world.load(new Node
        {
            Children = [bow, camera, new Canvas { Children = [new() { Children = labels, Components = [rising, new AnimatedLabelPool { Labels = labels }] }] }],
        });
        rising.addBowImproved(thousandths);
        Assert.Equal([text, "Improved!"], labels.Where(label => label.Active).Select(label => label.Text).Order());
        world.step();
        Assert.Equal(new Vector3(100, 30, 0), rising.Node.LocalPosition);
    }
}
