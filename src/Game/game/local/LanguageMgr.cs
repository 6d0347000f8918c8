using Assets.data.table;
using Assets.game.core;
using Assets.Lib.text;

namespace Assets.game.local;

/// <summary>Knows the player's language: the stored choice, else the device's. It must exist before any text is loaded.</summary>
public sealed class LanguageMgr : Singleton<LanguageMgr>
{
    static readonly WorldValue<Language> device = new(static () => Language.en);

    public LanguageMgr() => setLanguage(chosenLanguage);

    public event Action<Language>? languageChanged;

    /// <summary>The program tells it before the game starts; English until then.</summary>
    public static Language deviceLanguage
    {
        get => device.Value;
        set => device.Value = value;
    }

    /// <summary>What the settings ask for. The game speaks it from its next start on.</summary>
    public static Language chosenLanguage => (Language)StoredSettings.language is > Language.none and < Language.max and var stored ? stored : deviceLanguage;

    public Language language { get; private set; }

    public SystemFont systemFont { get; } = new();

    /// <summary>Changes all texts on the screen at once. The choice isn't stored.</summary>
    public void changeLanguage(Language next)
    {
        if (next == language) return;
        setLanguage(next);
        GameTableRegistry.Inst.textRegistry.reloadAll();
        foreach (var label in World.Current.Scenes.findAll<ITableLabel>(includeInactive: true)) label.readTable();
        languageChanged?.Invoke(next);
    }

    void setLanguage(Language next)
    {
        language = next;
        LanguageCodes.defaultCode = nameof(Language.en);
        LanguageCodes.currentCode = next.ToString();
        systemFont.chooseFor(next);
        World.Current.Fonts.First = FontResources.ofLabels(next) ?? Fonts.RoundPath;
    }
}
