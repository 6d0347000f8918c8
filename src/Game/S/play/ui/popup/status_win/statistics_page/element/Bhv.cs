namespace Assets.S.play.ui.popup.status_win.statistics_page.element;

/// <summary>A row of the records.</summary>
public abstract class Bhv(RowFace face) : ElementBhv(face);
