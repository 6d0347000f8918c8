namespace Assets.S.play.ui.popup.status_win.status_page.element.title;

/// <summary>Heads a group of the hero's numbers.</summary>
public sealed class Bhv(string icon) : element.Bhv(new TitleFace(icon));
