namespace Assets.S.play.ui.popup.status_win.status_page.element;

/// <summary>A row of the hero's numbers.</summary>
public abstract class Bhv(RowFace face) : ElementBhv(face);
