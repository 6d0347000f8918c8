using Assets.Lib.text;

namespace Assets.S.play.ui.popup.skin_win.skin_page;

/// <summary>Shows what all skins add to something, and how much one more would add.</summary>
sealed class SkinBonus
{
    /// <summary>Percent that skins can add.</summary>
    const int most = 54;

    readonly FormatLabel plain, withGain;
    readonly LongValue plainNow, now;
    readonly PerBillionValue gain;

    public SkinBonus(FormatLabel plain, FormatLabel withGain)
    {
        (this.plain, this.withGain) = (plain, withGain);
        plainNow = plain.number("t");
        now = withGain.number("t");
        gain = withGain.percent("u");
        plain.assignFree("m", most.ToString());
        withGain.assignFree("m", most.ToString());
    }

    /// <summary>In thousandths.</summary>
    public void show(int bonus, int more)
    {
        var hasGain = more > 0;
        plain.Node.Active = !hasGain;
        withGain.Node.Active = hasGain;
        if (hasGain)
        {
            now.set(bonus / 10);
            gain.setPerMille(more);
            withGain.updateUI();
        }
        else
        {
            plainNow.set(bonus / 10);
            plain.updateUI();
        }
    }
}
