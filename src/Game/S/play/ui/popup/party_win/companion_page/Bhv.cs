using Assets.game.user;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.party_win.companion_page;

/// <summary>A card for each companion.</summary>
public sealed class Bhv : ElementList<element.Bhv>
{
    protected override Vector2 first => new(-285, 0);

    protected override Vector2 pitch => new(195, 0);

    internal Bhv() : base(new() { Horizontal = true, Box = new(24, 90, 752, 372), Start = new(368, 186) }) =>
        new Node("CompanionPage") { Children = [View] }.add(this);

    public override void updateUI() => updateAllElementUIs();

    protected override IEnumerable<element.Bhv> createElements() => UserDataHolder.user.companions.getCompanions().Select(companion => new element.Bhv(companion));
}
