using Assets.Lib.text;

namespace Assets.S.play.ui.center.resource_roulette;

/// <summary>An outcome of the wheel.</summary>
public sealed class RouletteElement(int id, string title, string prob, int perMille = 0)
{
    public int id { get; } = id;

    /// <summary>0 when only the text of the chance is known.</summary>
    public int perMille { get; private set; } = perMille;

    public string title { get; private set; } = title;

    public string prob { get; private set; } = prob;

    /// <summary>Its line in the table of chances.</summary>
    public string display { get; private set; } = line(title, prob);

    internal void set(string title, int perMille)
    {
        (this.title, this.perMille, prob) = (title, perMille, PercentFormat.perMille(perMille));
        display = line(title, prob);
    }

    static string line(string title, string prob) => $"{title} [00FF00]{prob}[-]";
}
