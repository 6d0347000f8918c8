using Assets.G.dynamic_asset;

namespace Tests.G.dynamic_asset;

public class ChangingPictureTests : IDisposable
{
    readonly TestWorld test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_picture_shows_with_its_object_and_pops_when_it_changes()
    {
        test.World.Resources.Content = new Pictures();
        var changes = 0;
        var picture = new UI2DSpriteBhv().onSpriteChanged(_ => changes++);
        var image = new Image { Components = [picture, new UI2DSpriteChangeAniBhv()] };
        picture.Asset = new("g/img/soul_icon");
        test.load(image);

        Assert.Equal("g/img/soul_icon", image.Sprite?.Path);
        Assert.Equal((1, 0f, 0.9f), (changes, image.Alpha, image.LocalScale.X));
        test.step(11);
        Assert.Equal((1f, 1f), (image.Alpha, image.LocalScale.X));

        image.Active = false;
        Assert.Null(image.Sprite);
        Assert.Equal(1, changes);
        image.Active = true;
        Assert.Equal(2, changes);
        picture.Asset = new("missing");
        Assert.Null(image.Sprite);
        Assert.Equal(3, changes);
    }

    sealed class Pictures : IContent
    {
        public byte[]? bytes(string path) => null;

        public Sprite? sprite(string path) => path == "missing" ? null : new() { Path = path };

        public Sound? sound(string path) => null;
    }
}
