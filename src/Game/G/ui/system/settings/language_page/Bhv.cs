using Assets.game.local;

namespace Assets.G.ui.system.settings.language_page;

/// <summary>Lists the game's languages, and the choice to follow the machine.</summary>
public sealed class Bhv : SystemBhv
{
    public static Bhv layout() => new Node
    {
        Active = false,
        Children =
        [
            Style.title(("ui", 42001, "Language"), 400, 110, 18, align: TextAlign.Center, width: 400),
            new element.Bhv(Language.none, "", ("ui", 42100, "As on this machine"), 190, 132),
            new element.Bhv(Language.en, "A", ("ui", 42102, "English"), 405, 132),
            new element.Bhv(Language.kr, "가", ("ui", 42101, "한국어"), 190, 204),
            new element.Bhv(Language.jp, "あ", ("ui", 42103, "日本語"), 405, 204),
            Style.text(("ui", 42201, ""), 400, 290, 12, Ink.Soft, TextAlign.Center, 430),
        ],
    }.add(new Bhv());
}
