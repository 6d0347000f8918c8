namespace Assets.S.play.ui.top;

/// <summary>The board between the counters: what is fought, how far, and the way out.</summary>
static class Plaque
{
    public static Widget layout(Card card, string icon, out Label title, out Label wave, out Image bar, out Button way, params Node[] more)
    {
        title = Style.title("", 72, 15, 16, align: TextAlign.Center, width: 122);
        wave = Style.title("", 72, 36, 11, Ink.Bone, TextAlign.Center, 114);
        wave.Shadow = new(Ink.Edge);
        way = Style.button(card, new(139, 14, 30, 30), Style.icon(icon, 15, 15, 23));
        return Style.piece("plaque", new(312, 3, 176, 53), [nail(8), nail(168), title, Style.gauge("vermilion", new(11, 29, 122, 14), out bar), wave, way, .. more]);
    }

    /// <summary>A small sign under the board.</summary>
    public static Widget sign(float width, out Label text)
    {
        text = Style.title("", width / 2, 8, 11, Ink.Bone, TextAlign.Center, width - 8);
        return Style.piece("spell_count", new(72 - width / 2, 46, width, 16), text);
    }

    /// <summary>The part of a wave that has come, in whole thousandths.</summary>
    public static float part(int current, int count) => count < 1 ? 0 : (int)(current * 1000L / count) * 0.001f;

    static Image nail(float x) => Style.piece("nail", new(x - 3, 4.5f, 6, 7));
}
