using Assets.data.table;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.G.ui.system.common.help_view;

/// <summary>An entry of the help: a title, a picture where one helps, and a few lines.</summary>
public abstract class Bhv(Label titleText, Label descText) : SystemBhv
{
    public Image Image { get; } = new();

    public Label TitleText => titleText;

    public Label DescText => descText;

    public Bhv title(string text)
    {
        TitleText.Text = text;
        return this;
    }

    public Bhv desc(string text)
    {
        DescText.Text = text;
        return this;
    }

    /// <summary>A size of 0 leaves the picture as large as it was drawn.</summary>
    public Bhv image(string path, float size = 0)
    {
        Image.Path = path;
        if (size > 0) Image.Width = Image.Height = size;
        else Image.fitPicture();
        Image.Active = true;
        return this;
    }

    public Bhv hideImage()
    {
        Image.Active = false;
        return this;
    }

    public Bhv build(int helpId)
    {
        var row = GameTableRegistry.Inst.textRegistry.t180.findById(helpId);
        var text = new TextFormatter(row?.desc);
        foreach (var place in (ReadOnlySpan<string>)["s", "v"]) text.setFree(place, ReincarnationSection.FirstStage.ToString());
        title(row?.name ?? "").desc(text.build());
        _ = helpId switch
        {
            10000 => image("g/img/reincar_icon", 80),
            10001 or 10002 => image("g/img/Icon_Boss", 64),
            20001 => image("g/help/img/slave"),
            20002 => image("g/help/img/town_defense"),
            20003 => image("g/img/soul_icon", 80),
            50101 or 60002 => image("icons/enchant", 64),
            60001 => image("icons/bow", 64),
            60003 => image("icons/arrow_steel", 64),
            60004 => image("icons/skills", 64),
            70001 => image("icons/farm", 64),
            _ => hideImage(),
        };
        arrange();
        return this;
    }

    protected override void onShown() => arrange();

    protected override void onReset() => Image.Path = "";

    /// <summary>Puts everything in its place after the content has changed.</summary>
    protected virtual void arrange() { }
}
