namespace Assets.S.play.ui.popup.tutorial_chapter_win;

/// <summary>Opens a chapter of the tutorial like a page of a programme: a banner, a picture and a few words.</summary>
public sealed class Bhv : TutorialWindow<Bhv>
{
    /// <summary>Hangs from its left end and grows with its text.</summary>
    public Widget Title { get; }

    public Label TitleText { get; }
    public Image ChapterImage { get; }
    public Label ChapterTitleText { get; }
    public Label ChapterDescText { get; }
    public override Button Confirm { get; }

    Bhv()
    {
        var window = new Panel
        {
            FadeTime = Motion.CloseTime,
            Children =
            [
                new("Con")
                {
                    Children =
                    [
                        Style.felt(new(152, 104, 496, 300)),
                        Style.sheet(new(164, 132, 472, 252)),
                        Title = new Image { Path = "kit/ribbon", X = -210, Y = 134, Width = 250, Height = 32, Pivot = new(0, 0.5f) },
                        Style.showcase(new(180, 152, 176, 212), ChapterImage = Style.icon("hero", 88, 106, 150)),
                        ChapterTitleText = Style.title((table, 30001, "The first night"), 376, 166, 20, width: 244),
                        ChapterDescText = Style.paragraph((table, 31001, ""), new(376, 188, 244, 0), 13, Ink.Soft, step: 20),
                        Confirm = Style.button(Card.moss, (table, 10001, "Continue"), new(376, 320, 244, 44), 16),
                    ],
                    Components = [new Animator(Motion.show)],
                },
            ],
        };
        Title.addChild(TitleText = new() { Size = 18, Style = FontStyle.Heavy, Color = Ink.Bone, Align = TextAlign.Center, Shadow = new(Color.hex("84241A")) });
        window.add(this).titleText(20001);
    }

    [Template("play/ui/popup/TutorialChapterWin")]
    static Node layout() => new Bhv();

    public Bhv titleText(int textId) => titleText(lookupText(textId));

    public Bhv titleText(string text)
    {
        write(TitleText, text);
        fitTitle();
        return this;
    }

    public Bhv chapterTitleText(int textId) => chapterTitleText(lookupText(textId));

    public Bhv chapterTitleText(string text) => write(ChapterTitleText, text);

    public Bhv chapterDescText(int textId) => chapterDescText(lookupText(textId));

    public Bhv chapterDescText(string text) => write(ChapterDescText, text);

    void fitTitle()
    {
        const int least = 250, margin = 20;
        var width = Math.Max(least, (int)(TitleText.PrintedWidth + margin));
        Title.Width = width;
        TitleText.X = width / 2;
    }
}
