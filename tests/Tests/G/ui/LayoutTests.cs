using Assets.data.table;
using Assets.G.ui.style;
using Assets.Lib.gui;
using Assets.Lib.text;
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
        TextTable.Missing = null;       // told below, with their windows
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
}
