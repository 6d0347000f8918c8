using Assets.data.table;
using Assets.G.gui;
using Assets.game.local;

namespace Assets.G.ui.system.settings.language_page;

/// <summary>Lists the game's languages, and the choice to follow the machine.</summary>
public sealed class Bhv : SystemBhv
{
    /// <summary>Each with a letter, and with its own name.</summary>
    public static readonly IReadOnlyList<(Language Language, string Letter, Caption Name)> Languages =
    [
        (Language.en, "A", ("ui", 42102, "English")),
        (Language.kr, "가", ("ui", 42101, "한국어")),
        (Language.jp, "あ", ("ui", 42103, "日本語")),
    ];

    /// <summary>Each language says in its own words that it comes with the next start; the rows follow each other as the languages do.</summary>
    const int noteBeforeFirst = 42200;

    /// <summary>From the title on, and from one row of choices to the next. There is room for three rows.</summary>
    const float firstRow = 130, rowStep = 56;

    readonly TableLabel note;

    internal Bhv()
    {
        var text = Style.text("", 400, firstRow + rowStep * ((Languages.Count + 2) / 2) + 14, 12, Ink.Soft, TextAlign.Center, 430);
        note = text.add(new TableLabel());
        new Node
        {
            Active = false,
            Children =
            [
                Style.title(("ui", 42001, "Language"), 400, 110, 18, align: TextAlign.Center, width: 400),
                choice(0, Language.none, "", ("ui", 42100, "As on this machine")),
                .. Languages.Select((each, i) => choice(i + 1, each.Language, each.Letter, each.Name)),
                text,
            ],
        }.add(this);
    }

    /// <summary>Whoever has chosen another language can't read this one.</summary>
    public override void updateUI()
    {
        var chosen = LanguageMgr.chosenLanguage;
        note.Node.Active = chosen != LanguageMgr.Inst.language;
        note.changeTable("ui", noteBeforeFirst + (int)chosen);
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    /// <summary>Two stand side by side.</summary>
    static Node choice(int i, Language language, string letter, Caption name) =>
        new element.Bhv(language, letter, name, 190 + 215 * (i % 2), firstRow + rowStep * (i / 2));
}
