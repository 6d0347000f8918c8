using Assets.Lib.text;

namespace Assets.Lib.gui;

/// <summary>Fills a template and shows it as one floating line: <c>begin("+{v}").assignFree("v", "3").add(color, 1)</c>.</summary>
public sealed class FormatHUDText : Component
{
    FloatingText? floating;
    TextFormatter? template;

    public FloatingText HT => floating ??= get<FloatingText>()!;

    public FormatHUDText begin(string text)
    {
        template = new(text);
        return this;
    }

    public FormatHUDText assignFree(string key, string? value)
    {
        template!.setFree(key, value);
        return this;
    }

    /// <summary>The line stays for <paramref name="stayTime"/> seconds.</summary>
    public FormatHUDText add(Color color, float stayTime)
    {
        HT.add(template!.build(), color, stayTime);
        return this;
    }

    public FormatHUDText reset()
    {
        template = null;
        return this;
    }
}
