using Assets.G.ui.style;
using Assets.game.arrow;
using Assets.Lib.gui;
using Assets.Lib.text;
using Assets.S.play.ui.common;
using Tests.S.play.ui;

namespace Tests.G.ui;

public class LayoutTests
{
    /// <summary>Every layout of the game can be built, and every picture that it names is packed, those of pressed buttons too.</summary>
    [Fact]
    public void Layouts_name_pictures_that_exist()
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        _ = typeof(Style);      // the game's assembly is loaded
        var missing = new List<string>();
        foreach (var path in Templates.Paths)
        {
            if (path.StartsWith("scene/")) continue;
            var (images, cards) = (new List<Image>(), new List<CardLook>());
            var layout = Templates.find(path)!();
            layout.findAll(images, includeInactive: true);
            layout.findAll(cards, includeInactive: true);
            look();
            foreach (var card in cards) card.press(true);
            look();

            void look() => missing.AddRange(images.Where(i => i.Path != "" && i.Sprite == null).Select(i => $"{path}: {i.Path}"));
        }
        Assert.Empty(missing);
    }

    /// <summary>A layout is built but not loaded here, so its labels still hold the English of the code.</summary>
    [Fact]
    public void Captions_in_the_code_are_those_of_the_tables()
    {
        using var world = new WindowWorld();
        var wrong = new Dictionary<string, string>();
        // A window stands in its scene as well. The longest path names the place.
        foreach (var path in Templates.Paths.OrderByDescending(path => path.Length))
        {
            var captions = new List<FormatLabel>();
            Templates.find(path)!().findAll(captions, includeInactive: true);
            foreach (var caption in captions)
            {
                if (!caption.UseTable || caption.Label.Text is not { Length: > 0 } inCode) continue;
                var text = TextTableHook.Inst.lookup(caption.TableName, caption.TextID);
                if (text != inCode) wrong.TryAdd($"{caption.TableName} {caption.TextID} is '{text ?? "missing"}', in the code '{inCode}'", path);
            }
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong.Select(each => $"{each.Value}: {each.Key}")));
    }

    [Fact]
    public void The_model_window_lives()
    {
        using var game = new WindowWorld();
        var world = game.Test;
        var window = world.load(new Canvas { Children = [World.Current.Resources.build("show/model_window")!] }).find<ModelWindow>()!;
        world.tapAt(new(-200, -76));
        Assert.Equal("Big arrow  Lv 1", window.Title.Label.Text);
        window.Chosen.setOwnState(ArrowSection.Owned);
        game.User.wallet.addGold(window.Chosen.levelUpPlan.levelUpCost);
        game.tap(window.LevelUp);
        world.step();
        Assert.Equal("Big arrow  Lv 2", window.Title.Label.Text);
        world.press(new System.Numerics.Vector2(-200, -76));
        for (var i = 0; i < 5; i++) world.moveBy(0, 20);
        world.release();
        Assert.Equal("Big arrow  Lv 2", window.Title.Label.Text);
        Assert.True(window.View.Scroll > 50);
        world.tap(window.Close!);
        Assert.False(window.isShown);
    }

    [Fact]
    public void A_view_appears_when_all_of_its_pictures_are_there()
    {
        using var game = new WindowWorld();
        var areThere = false;
        game.Test.World.Resources.PicturesAreReady = () => areThere;
        var view = game.Test.load(new Canvas { Children = [Style.view("harvest", new(0, 0, 200, 100), 1, 0, 400, new(50, 50))] }).find<Panel>()!;
        game.Test.step(20);
        Assert.Equal(0, view.Pose.Alpha);
        areThere = true;
        game.Test.step(4);
        Assert.InRange(view.Pose.Alpha, 0.1f, 0.9f);
        game.Test.step(20);
        Assert.Equal(1, view.Pose.Alpha);
    }

    [Fact]
    public void An_open_window_takes_no_memory_from_frame_to_frame()
    {
        using var game = new WindowWorld();
        var world = game.Test;
        world.load(new Canvas { Children = [World.Current.Resources.build("show/model_window")!] });
        var list = new DrawList();
        world.World.Input.Pointer = new(-200, -76);
        frames(30);
        Assert.Equal(0, Memory.takenBy(10, () => frames(1)));

        void frames(int count)
        {
            for (var i = 0; i < count; i++)
            {
                world.World.frame(0.016f);
                list.collect(world.World);
            }
        }
    }
}
