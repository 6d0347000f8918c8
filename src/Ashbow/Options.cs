using System.Globalization;
using Assets.data.table;

namespace Ashbow;

/// <summary>What the program was started with. Players need none of it.</summary>
sealed record Options
{
    static readonly string usage =
        $"--scene NAME, --show PATH, --shot FILE.png, --seconds N, --every N, --size WxH, --speed N, --seed N, --lang {string.Join('|', TableSource.languages)}, --data DIR, --headless";

    /// <summary>The scene to begin with instead of the title.</summary>
    public string? Scene { get; private set; }

    /// <summary>A template to open alone.</summary>
    public string? Show { get; private set; }

    /// <summary>File for a picture, taken after <see cref="Seconds"/> of game time; then the program ends.</summary>
    public string? Shot { get; private set; }

    /// <summary>The program ends after so many seconds of game time; none runs until it is closed.</summary>
    public double? Seconds { get; private set; }

    /// <summary>Seconds of game time between the pictures of a series.</summary>
    public double? Every { get; private set; }

    public (int Width, int Height)? Size { get; private set; }

    /// <summary>How many seconds of game time pass in a second.</summary>
    public double Speed { get; private set; } = 1;

    public ulong? Seed { get; private set; }

    public Language? Language { get; private set; }

    /// <summary>Folder for saves and settings.</summary>
    public string? Data { get; private set; }

    public bool Headless { get; private set; }

    /// <summary>Reads the arguments. What is wrong with them comes as an <see cref="OptionException"/> of one line.</summary>
    public static Options read(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            string value() => ++i < arguments.Count ? arguments[i] : throw new OptionException($"{name} needs a value.");
            switch (name)
            {
                case "--scene": options.Scene = value(); break;
                case "--show": options.Show = value(); break;
                case "--shot": options.Shot = value(); break;
                case "--seconds": options.Seconds = number(name, value(), 0, 1e9); break;
                case "--every": options.Every = number(name, value(), 0.001, 1e6); break;
                case "--size": options.Size = size(name, value()); break;
                case "--speed": options.Speed = number(name, value(), 0.01, 100); break;
                case "--seed": options.Seed = seed(name, value()); break;
                case "--lang": options.Language = language(name, value()); break;
                case "--data": options.Data = value(); break;
                case "--headless": options.Headless = true; break;
                default: throw new OptionException($"There is no option '{name}'. Options: {usage}");
            }
        }
        options.check();
        return options;
    }

    public Options beginWith(string scene) => this with { Scene = scene, Show = null };

    void check()
    {
        if (Scene != null && Show != null) throw new OptionException("--scene and --show exclude each other.");
        if (Headless && Shot != null) throw new OptionException("--headless draws nothing, so there is no --shot.");
        if (string.IsNullOrWhiteSpace(Data ?? "none")) throw new OptionException("--data needs a folder.");
        if (Every != null && Shot == null) throw new OptionException("--every needs --shot.");
        if (Shot != null && !Shot.EndsWith(".png", StringComparison.OrdinalIgnoreCase)) throw new OptionException("--shot writes a .png file.");
    }

    static double number(string name, string text, double least, double most) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var n) && n >= least && n <= most
            ? n
            : throw new OptionException(string.Create(CultureInfo.InvariantCulture, $"{name} takes a number from {least} to {most}, not '{text}'."));

    static ulong seed(string name, string text) =>
        ulong.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var n) ? n : throw new OptionException($"{name} takes a whole number, not '{text}'.");

    static (int, int) size(string name, string text)
    {
        var parts = text.Split('x');
        if (parts.Length == 2 && side(parts[0], out var width) && side(parts[1], out var height)) return (width, height);
        throw new OptionException($"{name} takes width and height such as 1280x768, each from 16 to 16384, not '{text}'.");

        static bool side(string text, out int pixels) =>
            int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out pixels) && pixels is >= 16 and <= 16384;
    }

    static Language language(string name, string text) =>
        TableSource.languages.Contains(text) ? Enum.Parse<Language>(text) : throw new OptionException($"{name} takes one of {string.Join(", ", TableSource.languages)}, not '{text}'.");
}

/// <summary>The program was started with something that it doesn't understand.</summary>
sealed class OptionException(string message) : Exception(message);
