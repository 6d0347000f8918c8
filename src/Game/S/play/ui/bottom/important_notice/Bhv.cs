namespace Assets.S.play.ui.bottom.important_notice;

/// <summary>One message that stays until the player closes it or its cause is gone.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv()
    {
        var text = Style.text("", 119, 15, 12, align: TextAlign.Center, width: 210);
        var close = Style.press("cross", "cross", new(231, 7, 16, 16));
        var card = Style.notice(new(328, -33, 256, 30), text, close);
        card.add(new HitShape());
        card.add(new Animator(new Clip("show", 0.26f, Ease.OutBack).y(-36, 0).during(0, 0.12f, Ease.Linear).alpha(0, 1)));
        new Node("ImportantNotice") { Children = [card] }.add(this);
        (Con, Close, Text) = (card, close, text.format());
    }

    public Node Con { get; }

    public Button Close { get; }

    public FormatLabel Text { get; }

    /// <summary>Row of the notices' texts that was shown last; 0 for other words.</summary>
    public int NoticeID { get; private set; }

    public bool isNoticeShowing => Con.Active;

    Animator conAni => field ??= Con.get<Animator>()!;

    public Bhv showNotice()
    {
        Con.Active = true;
        conAni.play("show");
        return this;
    }

    public Bhv hideNotice()
    {
        Con.Active = false;
        return this;
    }

    /// <summary>A row of the notices' texts.</summary>
    public Bhv textNotice(int textId)
    {
        Text.showTable("ui.notice", textId);
        NoticeID = textId;
        return this;
    }

    public Bhv text(string words)
    {
        Text.showText(words);
        NoticeID = 0;
        return this;
    }

    public Bhv assignFree(string key, string value)
    {
        Text.assignFree(key, value);
        return this;
    }

    public override void updateUI() => Text.updateUI();

    protected override void onCreate()
    {
        hideNotice();
        Close.onClick(() => hideNotice());
    }
}
