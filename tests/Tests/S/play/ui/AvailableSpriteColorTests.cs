using Assets.S.play.ui.common;

namespace Tests.S.play.ui;

public class AvailableSpriteColorTests
{
    [Fact]
    public void A_picture_is_grey_until_it_can_be_had_and_keeps_its_tint()
    {
        using var world = new TestWorld();
        var isAvailable = false;
        var tint = new Color(1, 0.5f, 0);
        var look = new AvailableSpriteColorBhv().checkAvailable(() => isAvailable);
        var picture = new Image { Color = tint, Components = [look] };
        look.updateAvailable();     // as windows do before they are first shown
        world.load(picture);
        Assert.Equal(look.NotAvailableColor, picture.Color);

        isAvailable = true;
        world.step();
        Assert.Equal(tint, picture.Color);
    }
}
