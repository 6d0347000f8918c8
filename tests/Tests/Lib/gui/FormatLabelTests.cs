/*
 * Checks texts whose placeholders in braces are filled with values, with templates from a text
 * table or from the text itself. Values are assigned first and appear with updateUI, while a
 * change of template shows at once. A FormatLabel forgets its values when the template changes,
 * whereas a FormatText keeps them. The last tests cover a shared opacity and floating lines built
 * from one template.
 */
using Assets.Lib.gui;
using Assets.Lib.text;
using Assets.Lib.textmp;

namespace Tests.Lib.gui;

public sealed class FormatLabelTests : IDisposable
{
    readonly TestWorld world = new();

    /// <summary>
    /// The table knows two ids and answers null for anything else. The hook is shared by the whole
    /// process, so it is set again for each test.
    /// </summary>
    public FormatLabelTests() =>
        TextTableHook.Inst.lookupFunction = (table, id) => (table, id) switch { ("ui", 1) => "Lv {v}", ("ui", 2) => "Level {v}", _ => null };

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_label_drops_its_values_with_the_template()
    {
        var label = new Label();
        var format = label.add(new FormatLabel { UseTable = true, TableName = "ui", TextID = 1 });
        world.load(label);
        Assert.Equal("Lv {v}", label.Text);

        var level = new IntValue(new FormatLabelCore(format, "v"), null);
        level.set(7);
        format.updateUI();
        Assert.Equal("Lv 7", label.Text);

        // Neither the template already in use nor an unknown id counts as a change, so the filled
        // text stays.
        Assert.False(format.changeTable("ui", 1));
        Assert.False(format.changeTable("ui", 9));
        Assert.Equal("Lv 7", label.Text);

        Assert.True(format.changeTable("ui", 2));
        Assert.Equal("Level {v}", label.Text);
        // The label has lost the 7 with the old template. Invalidating the value first lets the
        // same number be sent again.
        level.invalidate();
        level.set(7);
        format.updateUI();
        Assert.Equal("Level 7", label.Text);
    }

    [Fact]
    public void A_label_changes_between_a_table_and_plain_words()
    {
        var label = new Label();
        var format = label.add(new FormatLabel());
        // The second round asks for the same table and id as before. After plain words this must
        // show the template again, although nothing in the key is new.
        foreach (var _ in new[] { "first", "again" })
        {
            format.showTable("ui", 1);
            Assert.Equal("Lv {v}", label.Text);
            format.showText("plain");
            Assert.Equal("plain", label.Text);
        }
    }

    [Fact]
    public void A_stage_text_keeps_its_values()
    {
        var text = new StageText();
        var format = text.add(new FormatText { UseTable = true, TableName = "ui", TextID = 1 });
        world.load(text);
        // Set once, before the template changes; the later updateUI fills the new template from it
        // without another set.
        new IntValue(new FormatTextCore(format, "v"), null).set(7);
        Assert.Equal("Lv {v}", text.Text);
        Assert.True(format.changeTable("ui", 2));
        format.updateUI();
        Assert.Equal("Level 7", text.Text);
    }

    [Fact]
    public void A_text_without_a_table_is_its_own_template()
    {
        var label = new Label { Text = "{a}/{b}" };
        var format = label.add(new FormatLabel());
        // UseTable is off here, so a change of table is refused and leaves no trace in TableName.
        Assert.False(format.changeTable("ui", 1));
        Assert.Equal("", format.TableName);
        format.updateUI();
        format.assignFree("a", "3");
        // A name that the template lacks is ignored, and a placeholder without a value stays as
        // written.
        format.assignFree("none", "3");
        format.updateUI();
        Assert.Equal("3/{b}", label.Text);
    }

    [Fact]
    public void One_opacity_fades_all_texts_below()
    {
        var hidden = new StageText { Active = false };
        var root = new Node { Children = [new StageText(), new Node { Children = [hidden] }] };
        var fade = root.add(new AnimatedAlpha { alpha = 0.5f });
        world.load(root);
        // The opacity reaches a text that is two levels down and inactive, already on loading.
        Assert.Equal(0.5f, hidden.Alpha);
        fade.alpha = 0.25f;
        // A later change is passed on with the next step.
        world.step();
        Assert.Equal(0.25f, ((StageText)root.Children[0]).Alpha);
    }

    [Fact]
    public void Floating_lines_make_room_and_end()
    {
        var root = new Node();
        var format = root.add(new FormatHUDText());
        root.add(new FloatingText());
        world.load(root);
        // One begin serves both lines: v is assigned anew before each add, which takes the text as
        // filled at that moment.
        format.begin("+{v}").assignFree("v", "1").add(Color.White, 1).assignFree("v", "2").add(Color.White, 2);
        world.step(40);
        var lines = root.Children.Cast<Label>().ToArray();
        Assert.Equal(["+1", "+2"], lines.Select(l => l.Text));
        // The older line has been lifted by exactly the height of the newer one.
        Assert.Equal(lines[1].Height, lines[0].Y - lines[1].Y, 0.01f);
        world.step(80);
        // 120 steps are 1.8 s, so the line given 1 has ended and the one given 2 is still there.
        Assert.Equal([lines[1]], root.Children);
    }
}
