using Assets.G.gui;
using Assets.G.gui.sound;
using Assets.data.table;
using Assets.game.core;
using Assets.game.local;
using Menu = Assets.G.ui.system.settings.menu_page.menu.Bhv;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.G.ui.system.settings.language_page.element;

/// <summary>One choice of the language. It holds from the next start on.</summary>
public sealed class Bhv : SystemBhv
{
    internal Bhv(Language language, string letter, Caption name, float x, float y)
    {
        var (width, height) = (205f, 50f);
        var follows = language == Language.none;
        var face = new Rect(0, 0, width, height);
        var plate = Style.plate(follows ? "language" : "", new(9, 5, 38, 38), out _, 0.8f);
        if (!follows) plate.addChild(Style.title(letter, 19, 19, 19, Ink.Bone, TextAlign.Center)).add(new SystemLabel());
        var root = new Widget
        {
            Name = language.ToString(), Box = new(x, y, width, height),
            Children = [BgIdle = Style.piece("row", face), BgSelected = Style.piece("row_selected", face), plate, TitleLabel = Style.title(name, 58, follows ? 16 : 25, 14, width: 138)],
        };
        var desc = follows ? root.addChild(Style.text("", 58, 35, 12, Ink.Soft, width: 138)).add(new TableLabel()) : null;
        if (!follows) TitleLabel.add(new SystemLabel());       // each in its own hand
        (Language, TitleSprite, Desc) = (language, plate, desc);
        root.add(new HoverLight((Image)BgIdle, (Image)BgSelected));
        root.add(new TouchSound { eID = UISoundID.Menu_Select_00 });
        root.add(this);
    }

    /// <summary><see cref="Language.none"/> follows the machine.</summary>
    public Language Language { get; }

    public Node BgIdle { get; }

    public Node BgSelected { get; }

    public Label TitleLabel { get; }

    public Image TitleSprite { get; }

    /// <summary>Which language the machine speaks.</summary>
    public TableLabel? Desc { get; init; }

    /// <summary>The letter stands on the plate in place of a picture.</summary>
    public override void updateUI()
    {
        var chosen = StoredSettings.language == (int)Language;
        BgIdle.Active = !chosen;
        BgSelected.Active = chosen;
        Desc?.changeTable("ui", Menu.languageNameId(LanguageMgr.deviceLanguage));
    }

    protected override void onCreate()
    {
        Node.touches().Tapped += () =>
        {
            StoredSettings.language = (int)Language;
            updateUI();
        };
        this.updateUIOnUpdate(true);
    }
}
