/*
 * Checks how a `TextInput` edits its text and shows it in a `Label`. `build` puts the input on a
 * widget with a `HitShape`, so that a tap can select it, and `type` feeds one step with text and
 * keys. Tests must tap the node before typing, since an input that isn't selected ignores both.
 */
using Tests.Engine.Text;

namespace Tests.Engine.Widgets;

public class TextInputTests
{
    /// <summary>
    /// A `limit` of 0 sets no bound: the last test types 42 characters with it.
    /// </summary>
    static TextInput build(TestWorld world, int limit = 0, bool multiLine = false)
    {
        world.World.Resources.Content = new PlainFont();
        var label = new Label { Box = new(0, 0, 200, 100) };
        var input = new TextInput(label) { CharacterLimit = limit, MultiLine = multiLine, DefaultText = "name" };
        world.load(new Canvas { Children = [new Widget { Box = new(0, 0, 200, 100), Children = [label], Components = [input, new HitShape()] }] });
        return input;
    }

    /// <summary>
    /// Text and keys arrive in the same step, and the text goes in first: "b" with `Key.Left` gives
    /// "a\nb", where the other order would give "ab\n".
    /// </summary>
    static void type(TestWorld world, string text, params Key[] keys)
    {
        world.World.Input.Typed = text;
        foreach (var key in keys) world.World.Input.press(key);
        world.step();
    }

    [Fact]
    public void It_takes_the_keys_while_it_is_selected()
    {
        using var world = new TestWorld();
        var input = build(world, limit: 5);
        var heard = new List<string>();
        input.Changed += heard.Add;
        input.Submitted += text => heard.Add(text + "!");
        type(world, "x");
        Assert.Equal(("", "name"), (input.Text, input.Label.Text));

        world.tap(input.Node);
        Assert.Equal("", input.Label.Text);
        // The tab is dropped, leaving "abc". Left and Backspace remove the "b", Home puts "12" in
        // front, and after End just the "3" fits into the limit of 5.
        type(world, "ab\tc");
        type(world, "", Key.Left);
        type(world, "", Key.Backspace);
        type(world, "", Key.Home);
        type(world, "12");
        type(world, "", Key.End);
        type(world, "345");
        type(world, "", Key.Return);
        Assert.Equal("12ac3", input.Text);
        Assert.Equal("12ac3!", heard[^1]);

        world.tapAt(new(300, -200));
        type(world, "z");
        Assert.Equal("12ac3", input.Text);
    }

    [Fact]
    public void Signs_of_two_parts_stay_whole_and_lines_can_break()
    {
        using var world = new TestWorld();
        var input = build(world, multiLine: true);
        world.tap(input.Node);
        // The emoji takes two chars in a string; a Backspace that removed one would leave half a
        // pair behind.
        type(world, "a😀");
        type(world, "", Key.Backspace);
        type(world, "", Key.Return);
        type(world, "b", Key.Left);
        Assert.Equal("a\nb", input.Text);
    }

    [Fact]
    public void Words_stay_in_their_line_while_the_next_one_begins()
    {
        using var world = new TestWorld();
        var input = build(world, multiLine: true);
        input.Label.Size = 10;
        world.tap(input.Node);
        type(world, "abcdefghijklmnopqrst abcdefghijklmnop");      // 182.5 of 200 units
        var end = input.Label.PrintedWidth;
        // At nearly 5 units a character the new word would pass 200, so it moves down whole and
        // the first line keeps its width.
        type(world, " abcd");
        Assert.Equal((end, 24), (input.Label.PrintedWidth, input.Label.PrintedHeight));
    }
}
