namespace Assets.S.play.ui.popup.status_win;

/// <summary>A row of a page. Its text of the status table also says what it shows.</summary>
public abstract class ElementBhv : UiBhv
{
    protected const string table = "ui.status";

    protected const float width = 546;

    /// <summary>None until the row is added.</summary>
    public PageBhv? PageBhv { get; private set; }

    public int TextID { get; private set; } = 10002;

    public int Height { get; private set; }

    /// <summary>Whether the row takes part in the page.</summary>
    public bool Visible { get; private set; } = true;

    public bool build(PageBhv page, int textId)
    {
        PageBhv = page;
        TextID = textId;
        applyElement();
        return true;
    }

    public void setHeight(int height)
    {
        if (PageBhv == null || height == Height) return;
        Height = height;
        ((Widget)Node).Height = height;
        PageBhv.needArrange();
    }

    public void setVisible(bool visible)
    {
        if (PageBhv == null || visible == Visible) return;
        Visible = visible;
        onVisibleChanged();
        PageBhv.needArrange();
    }

    /// <summary>Sets the row up for its text.</summary>
    protected abstract void applyElement();

    protected virtual void onVisibleChanged() { }
}
