namespace Assets.S.play.minimap.element;

/// <summary>A marker on the minimap. It moves by itself while it is active.</summary>
public abstract class Bhv(Node img) : Component, IFrame
{
    /// <summary>What is drawn.</summary>
    public Node Img => img;

    protected static MinimapBhv MinimapBhv => PlayBhv.MinimapBhv!;

    public Bhv run()
    {
        Node.Active = true;
        return this;
    }

    /// <summary>Frees the marker for somebody else.</summary>
    public void finish()
    {
        Node.Active = false;
        recycle();
    }

    public abstract void updatePos();

    protected virtual void recycle() { }

    void IFrame.frame(float dt) => onFrame();

    protected virtual void onFrame() => updatePos();
}
