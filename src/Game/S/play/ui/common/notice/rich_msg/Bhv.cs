using Assets.game.core;

namespace Assets.S.play.ui.common.notice.rich_msg;

/// <summary>Several lines of text on a card that grows with them: upwards at the bottom of the screen, downwards at the top.</summary>
public abstract class Bhv : NoticeItem
{
    /// <param name="side">Of the card that stays where it is while it grows: 0 the lower, 1 the upper.</param>
    protected Bhv(float side)
    {
        const float width = 312, height = 92;
        Bg = new Image { Path = "kit/notice", Pivot = new(0.5f, side), Width = width, Height = height, Y = (side - 0.5f) * height };
        var title = new Label { Size = 13, LineSpacing = 4, Color = Ink.Dark, Pivot = new(0.5f, side), Width = width - 60, X = -12 };
        Title = title.format();
        var card = new Widget { Box = new(0, 0, width, height), Children = [Bg, new Node { Y = 6, Children = [title] }, NoticeCard.close(26)] };
        card.add(new HitShape());
        card.add(this);
    }

    public Widget Bg { get; }

    public FormatLabel Title { get; }

    /// <summary>A row of the notices' texts.</summary>
    public Bhv title(int textId) => title("ui.notice", textId);

    public Bhv title(string table, int textId)
    {
        Title.showTable(table, textId);
        layoutTitle();
        return this;
    }

    public Bhv title(string text)
    {
        Title.showText(text);
        layoutTitle();
        return this;
    }

    public override void updateUI() => Title.updateUI();

    protected abstract void layoutTitle();

    /// <summary>The card belongs to one half of the screen; when the player chooses the other, it goes.</summary>
    protected abstract bool belongs(NoticePosition position);

    protected override void onFrame(float dt)
    {
        if (!belongs(GameOptions.Inst.noticePosition)) hide();
    }

    protected override void onReset() => Title.reset();

    /// <summary>Fits the card to the words and answers their height.</summary>
    protected int fitBg()
    {
        var height = (int)Title.Label.Height;
        Bg.Height = Math.Max(92, height + 46);
        return height;
    }
}

public sealed class BottomBhv() : Bhv(0)
{
    protected override void layoutTitle()
    {
        var height = fitBg();
        Title.Label.Y = height < 48 ? -16 : -28;
        if (Close != null) Close.Y = Bg.Height - 72;
    }

    protected override bool belongs(NoticePosition position) => position is >= NoticePosition.bottom_left and <= NoticePosition.bottom_right;
}

public sealed class TopBhv() : Bhv(1)
{
    protected override void layoutTitle() => Title.Label.Y = Math.Min(20, fitBg() / 24 * 5 + 5);

    protected override bool belongs(NoticePosition position) => position is >= NoticePosition.top_left and <= NoticePosition.top_right;
}
