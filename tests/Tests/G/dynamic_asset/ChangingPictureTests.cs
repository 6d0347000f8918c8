using Assets.Framework.res;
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

    [Fact]
    public void The_last_picture_stays_until_the_next_one_can_be_drawn()
    {
        var resources = test.World.Resources;
        (resources.Content, resources.PictureIsReady) = (new Pictures(), sprite => sprite.Path != "late");
        var picture = new UI2DSpriteBhv { Asset = new("early") };
        var image = test.load(new Image { Components = [picture] });
        picture.Asset = new("late");
        frames(2);
        Assert.Equal("early", image.Sprite?.Path);
        resources.PictureIsReady = _ => true;
        frames(2);
        Assert.Equal("late", image.Sprite?.Path);
    }

    [Fact]
    public void What_nobody_shows_any_more_is_let_go_within_a_second()
    {
        var resources = test.World.Resources;
        resources.Content = new Pictures();
        var held = 0;
        resources.SpriteHeld += (_, on) => held += on ? 1 : -1;
        var shared = new SpriteAssetHandle("shared");
        var (one, other) = (new Image { Components = [new UI2DSpriteBhv { Asset = shared }] }, new Image { Components = [new UI2DSpriteBhv { Asset = shared }] });
        test.load(new Node { Children = [one, other] });

        one.Active = false;
        frames(30);
        Assert.Equal(("shared", 1), (other.Sprite?.Path, held));
        other.Active = false;
        frames(1);
        Assert.Equal(1, held);
        frames(20);
        Assert.Equal(0, held);

        // Its page may have left the memory by then.
        resources.PictureIsReady = _ => false;
        other.Active = true;
        frames(2);
        resources.PictureIsReady = _ => true;
        frames(2);
        Assert.Equal("shared", other.Sprite?.Path);
    }

    /// <summary>Of a twentieth of a second each.</summary>
    void frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            DynamicAssetMgr.Inst.update(0.05f);
            test.step();
        }
    }

    sealed class Pictures : IContent
    {
        public byte[]? bytes(string path) => null;

        public Sprite? sprite(string path) => path == "missing" ? null : new() { Path = path };

        public Sound? sound(string path) => null;
    }
}
