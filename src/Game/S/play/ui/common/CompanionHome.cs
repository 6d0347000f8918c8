using Assets.game.user.companion;

namespace Assets.S.play.ui.common;

/// <summary>A companion as he is when nobody needs him: at home, and breathing.</summary>
static class CompanionHome
{
    /// <summary>Units from the lower edge to the feet, at the scale of the stage.</summary>
    const float ground = 26;

    /// <summary>Where they stand, as a part of the width: what they hold needs room on the right.</summary>
    const float middle = 0.45f, middleWithSword = 0.36f;

    public static Widget view(Companion companion, Rect box, float scale)
    {
        var name = companion.info.boundRow.name;
        var (place, left) = name switch
        {
            "swordfighter" => ("harvest", 330f),
            "wizard" => ("pines", 60),
            "priest" => ("marsh", 120),
            _ => ("hollow", 200),
        };
        var x = box.Width * (name == "swordfighter" ? middleWithSword : middle);
        return Style.view(place, box, scale, left, lower: 384, light: new(box.Width * 0.66f, box.Height * 0.2f),
            Puppet.companion(name, x, box.Height - ground * scale));
    }
}
