namespace Assets.S.play.ui.popup.status_win.statistics_page.element.title;

/// <summary>Heads a group of the records.</summary>
public sealed class Bhv(string icon) : element.Bhv(new TitleFace(icon));
