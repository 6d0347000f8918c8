using Assets.S.play.ui.common;
using Assets.S.play.ui.common.act;

namespace Assets.S.play.ui.popup.town_win;

/// <summary>What the pages of the town share.</summary>
static class TownPage
{
    /// <summary>Where a page says how much there is, and where its button stands.</summary>
    public static readonly Rect Amount = new(400, 336, 368, 56), Action = new(400, 400, 368, 50);

    /// <summary>Where feet stand in the view.</summary>
    public const float Floor = 206;

    /// <summary>The town at its time of day, and below it what the page is about.</summary>
    public static Node layout(string name, Widget view, Caption title, Caption about, params Node[] parts) => new(name)
    {
        Children = [view, Style.title(title, 36, 352, 18, width: 350), Style.paragraph(about, new(36, 368, 352, 0), 13, Ink.Soft, step: 19), .. parts],
    };

    /// <summary>What the page does with people and influence, in pictures.</summary>
    public static Node[] rule(Image outcome)
    {
        var arrow = Stepper.arrow(134, 432);
        arrow.Color = Ink.Soft;
        return [Style.icon("people", 54, 432, 38), Style.icon("town", 98, 432, 38), arrow, outcome];
    }

    /// <summary>The town in one place, and who is out before its palisade.</summary>
    public static Widget view(string place, Vector2 light, params Node[] people) =>
        Style.view(place, new(24, 96, 752, 232), 1, left: 60, lower: 410, light, [new Town(), .. people]);

    /// <summary>Its flags and its smoke move.</summary>
    sealed class Town : LivingWidget
    {
        readonly ActEffect picture = new();

        public Town()
        {
            Box = new(132, Floor - 8, 0, 0);
            LocalScale = new(0.76f);
            addChild(picture);
        }

        protected override void appear() => picture.play("deco/town");

        protected override void advance(float dt) => picture.advance(dt);
    }
}
