using Assets.data.bridge;
using Assets.Lib.text;

namespace Assets.G.ui.leaderboard.view.list.element;

/// <summary>A row of a leaderboard.</summary>
public sealed class Bhv : SystemBhv
{
    LeaderboardUserObj? entry;
    LongValue? rank, score;

    public required Image Bg { get; init; }

    public required Label Rank { get; init; }

    public required Label Name { get; init; }

    public required Label Score { get; init; }

    public Color BgColorLocalPlayer { get; init; } = Color.hex("FFD488");

    public Color BgColor0 { get; init; } = Color.hex("F3E4C7");

    public Color BgColor1 { get; init; } = Color.hex("E9D6B2");

    public static Bhv layout(Rect box)
    {
        Label rank, name, score;
        var y = box.Height / 2;
        var row = Style.fill(Color.White, box);
        row.addChild(rank = Style.title("", 54, y, 13, align: TextAlign.Right, width: 48));
        row.addChild(name = Style.text("", 72, y, 13, width: 230));
        row.addChild(score = Style.title("", box.Width - 12, y, 13, align: TextAlign.Right, width: 116));
        name.Markup = false;        // players choose their names
        return row.add(new Bhv { Bg = row, Rank = rank, Name = name, Score = score });
    }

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
        (rank ??= new(new LabelCore(Rank), "N0")).set(entry.rank);
        (score ??= new(new LabelCore(Score), "N0")).set(entry.score);
        Name.Text = entry.userName;
    }

    Bhv color(Color color)
    {
        Bg.Color = color;
        return this;
    }
}
