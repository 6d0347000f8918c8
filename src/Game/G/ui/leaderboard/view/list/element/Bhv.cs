using Assets.data.bridge;
using Assets.G.gui;
using Assets.Lib.text;

namespace Assets.G.ui.leaderboard.view.list.element;

/// <summary>A row of a leaderboard.</summary>
public sealed class Bhv : SystemBhv
{
    LeaderboardUserObj? entry;

    internal Bhv(Rect box)
    {
        var y = box.Height / 2;
        var row = Style.fill(Color.White, box);
        row.addChild(Rank = Style.title("", 36, y, 13, align: TextAlign.Right, width: 34));
        row.addChild(Name = Style.text("", 44, y, 13, width: box.Width - 136));
        row.addChild(Score = Style.title("", box.Width - 12, y, 13, align: TextAlign.Right, width: 80));
        Name.Markup = false;        // players choose their names, in any language
        Name.add(new SystemLabel());
        Bg = row;
        row.add(this);
    }

    public Image Bg { get; }

    public Label Rank { get; }

    public Label Name { get; }

    public Label Score { get; }

    public Color BgColorLocalPlayer { get; init; } = Color.hex("FFD488");

    public Color BgColor0 { get; init; } = Color.hex("F3E4C7");

    public Color BgColor1 { get; init; } = Color.hex("E9D6B2");

    LongValue rank => field ??= Rank.number("N0");
    LongValue score => field ??= Score.number("N0");

    public Bhv player(LeaderboardUserObj? user)
    {
        entry = user;
        return this;
    }

    public Bhv bgColorLocalPlayer() => color(BgColorLocalPlayer);

    public Bhv bgColor0() => color(BgColor0);

    public Bhv bgColor1() => color(BgColor1);

    public override void updateUI()
    {
        Rank.Active = Name.Active = Score.Active = entry != null;
        if (entry == null) return;
        rank.set(entry.rank);
        score.set(entry.score);
        Name.Text = entry.userName;
    }

    Bhv color(Color color)
    {
        Bg.Color = color;
        return this;
    }
}
