using Assets.game.user;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_select_win;

/// <summary>All companions, those who can't come too.</summary>
public sealed class CompanionList : ElementList<element.Bhv>
{
    protected override Vector2 pitch => new(0, -115);

    internal CompanionList() : base(Style.list(new(24, 97, 454, 358), start: new(227, 60))) =>
        new Node("List") { Children = [Style.hollow(new(24, 96, 454, 360)), View, Style.scrollbar(View, new(482, 96, 10, 360))] }.add(this);

    protected override IEnumerable<element.Bhv> createElements() => UserDataHolder.user.companions.getCompanions().Select(companion => new element.Bhv(companion));
}
