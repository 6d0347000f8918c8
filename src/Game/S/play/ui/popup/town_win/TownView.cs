using Assets.S.play.ui.common.act;

namespace Assets.S.play.ui.popup.town_win;

/// <summary>The town at one time of the day, and who is out before its palisade.</summary>
static class TownView
{
    /// <summary>Where feet stand in the view.</summary>
    public const float Floor = 206;

    public static Widget at(string place, Vector2 light, params Node[] people) =>
        Style.view(place, new(24, 96, 752, 232), 1, left: 60, lower: 410, light, [new Town(), .. people]);

    /// <summary>Its flags and its smoke move.</summary>
    sealed class Town : Widget
    {
        readonly ActEffect picture = new();

        public Town()
        {
            Box = new(132, Floor - 8, 0, 0);
            LocalScale = new(0.76f);
            addChild(picture);
            add(new Life(this));
        }

        sealed class Life(Town town) : Component, IEnable, IFrame
        {
            public override Phase Phase => Phase.Widget;

            public void enable() => town.picture.play("deco/town");

            public void frame(float dt) => town.picture.advance(dt);
        }
    }
}
