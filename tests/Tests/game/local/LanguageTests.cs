using Assets.G.gui;
using Assets.G.textmp;
using Assets.G.ui.style;
using Assets.game.core;
using Assets.data.table;
using Assets.game.local;
using Tests.S.play.ui;
using LanguagePage = Assets.G.ui.system.settings.language_page.Bhv;

namespace Tests.game.local;

public class LanguageTests : IDisposable
{
    readonly TestWorld test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(0, Language.jp, Language.jp)]
    [InlineData(2, Language.jp, Language.kr)]
    [InlineData(9, Language.en, Language.en)]
    public void The_stored_choice_comes_before_the_devices_language(int stored, Language device, Language expected)
    {
        StoredSettings.language = stored;
        LanguageMgr.deviceLanguage = device;
        Assert.Equal(expected, LanguageMgr.Inst.language);
    }

    /// <summary>Whoever adds one to the game forgets no place that must know it.</summary>
    [Fact]
    public void Each_language_can_be_chosen_is_known_to_the_machine_and_has_words()
    {
        var languages = Enum.GetValues<Language>()[1..^1];
        Assert.Equal(languages, LanguagePage.Languages.Select(each => each.Language).Order());
        Assert.Equal(languages, LanguageCodes.OfDevices.Select(each => each.Language).Order());
        var titles = new HashSet<string>();
        foreach (var language in languages)
        {
            using var game = new WindowWorld(language);
            Assert.True(titles.Add(said("ui", 42001)), $"{language} shows English.");
            said("ui", 42200 + (int)language);      // "It comes with the next start."
        }
    }

    [Fact]
    public void A_change_reaches_all_labels_and_falls_back_to_English()
    {
        LanguageMgr.create();
        loadTexts();
        var (label, english) = (text(101), text(102));
        label.Node.Active = false;
        test.load(new Node { Children = [label.Node, english.Node] });
        label.updateLabel();

        var heard = new List<Language>();
        LanguageMgr.Inst.languageChanged += heard.Add;
        LanguageMgr.Inst.changeLanguage(Language.kr);
        LanguageMgr.Inst.changeLanguage(Language.kr);

        Assert.Equal(("계속", "Retry"), (label.Label.Text, english.Label.Text));
        Assert.Equal([Language.kr], heard);
    }

    [Fact]
    public void A_label_without_a_text_in_the_tables_keeps_its_own()
    {
        loadTexts();
        var label = text(999);
        label.Label.Text = "as written";
        test.load(label.Node);
        Assert.Equal("as written", label.Label.Text);
        Assert.True(label.changeTable("ui.load_user", 101));
        Assert.False(label.changeTable("ui.load_user", 101));
        Assert.Equal("Continue", label.Label.Text);
    }

    [Fact]
    public void A_word_on_the_stage_comes_from_the_tables()
    {
        loadTexts();
        var word = new StageText().add(new TableText { TableName = "ui.load_user", TextID = 101 });
        test.load(word.TMPText);
        Assert.Equal("Continue", word.TMPText.Text);
        Assert.False(word.changeTable("ui.load_user", 999));
        Assert.True(word.changeTable("ui.load_user", 102));
        Assert.Equal("Retry", word.TMPText.Text);
    }

    [Fact]
    public void An_empty_input_asks_in_the_players_language()
    {
        loadTexts();
        var input = Style.input(new(0, 0, 100, 30), ("ui.load_user", 101, "as written"), characterLimit: 20);
        Assert.Equal("as written", input.DefaultText);
        test.load(new Canvas { Children = [input] });
        Assert.Equal("Continue", input.DefaultText);
    }

    [Fact]
    public void Numbers_and_durations_carry_the_units_of_the_language()
    {
        loadTexts();
        Assert.Equal("1,234×", LocalNumberFormat.formatCount(1234));
        Assert.Equal("1.25×", LocalNumberFormat.formatMilliPlusOne(250));
        Assert.Equal("1h 1m 1s", LocalDurationFormat.formatHms(3_661_000));
        Assert.Equal("1.05s", LocalDurationFormat.formatSeconds(1050));
    }

    [Theory]
    [InlineData(Language.en, Fonts.RoundPath, 24, 3)]
    [InlineData(Language.kr, Fonts.RoundPath, 30, 3)]
    [InlineData(Language.jp, Fonts.JapanesePath, 24, 5)]
    public void A_label_takes_the_looks_of_its_language(Language language, string font, float size, float spacing)
    {
        StoredSettings.language = (int)language;
        var label = new Label { Text = "as written", Size = 24, LineSpacing = 3 };
        label.add(new LocalizedLabel { Language = Language.kr, Font = FontKind.BMH, TextSet = TextSetKind.text25, FontSize = 30 });
        label.add(new LocalizedLabel { Language = Language.jp, Font = FontKind.JKG_M_3, TextSet = TextSetKind.text25, SpacingY = 5 });
        label.add(new LocalizedLabelHeader { UseFontSize = true, UseSpacingY = true });
        var word = new StageText { Text = "as written" };
        word.add(new LocalizedText { Language = Language.kr, Font = FontKind.BMH, TextSet = TextSetKind.in_game25, Text = "막음" });
        word.add(new LocalizedTextHeader { UseText = true });
        test.load(new Node { Children = [label, word] });
        Assert.Equal((font, size, spacing, "as written"), (label.Font, label.Size, label.LineSpacing, label.Text));
        Assert.Equal((font, language == Language.kr ? "막음" : ""), (word.Font, word.Text));
    }

    [Fact]
    public void English_names_and_prices_keep_their_hand_in_Japanese()
    {
        StoredSettings.language = (int)Language.jp;
        var (usual, english, name, price) = (new Label(), new Label(), new Label(), new Label());
        english.add(new EnglishLabel());
        name.add(new SystemLabel());
        price.add(new CurrencyLabel());
        test.load(new Node { Children = [usual, english, name, price] });
        Assert.Equal((Fonts.JapanesePath, null), (test.World.Fonts.First, usual.Font));
        Assert.All([english, name, price], label => Assert.Equal(Fonts.RoundPath, label.Font));
    }

    [Fact]
    public void A_Korean_phone_lends_its_own_font()
    {
        test.World.SystemFonts = new PhoneFonts();
        PhoneDisplay.current = new Phone();
        var font = new SystemFont();
        font.chooseFor(Language.kr);
        Assert.Equal((SystemFontSource.os_installed, "NanumGothic"), (font.source, font.name));
        font.chooseFor(Language.en);
        Assert.Equal((SystemFontSource.resources, "NotoSans-Bold"), (font.source, font.name));
        font.chooseFor(Language.jp);
        Assert.Equal((SystemFontSource.built_in, "Arial.ttf"), (font.source, font.name));
        font.releaseFont();
        Assert.Equal((SystemFontSource.none, null, null), (font.source, font.name, font.font));
    }

    static TableLabel text(int id)
    {
        var label = new TableLabel { TableName = "ui.load_user", TextID = id };
        _ = new Label { Components = [label] };
        return label;
    }

    static void loadTexts() => new TestTables()
        .addText("u040", """
            id  | en       | kr
            101 | Continue | 계속
            102 | Retry    |
            """)
        .addText("t010", """
            id  | en
            111 | s
            112 | m
            113 | h
            114 | d
            201 | ×
            """)
        .load();

    sealed class PhoneFonts : ISystemFonts
    {
        public string[] names() => ["Serif", "NanumGothic"];

        public InstalledFont create(string name, int size) => new([name]);
    }

    sealed class Phone : PhoneDisplay
    {
        public override int width => 800;

        public override int height => 480;

        public override void setResolution(int width, int height) { }
    }
}
