namespace Assets.S.play.ui.common.notice;

/// <summary>Lays out a card with a picture. Over a window it is a single line, so that no button lies below it.</summary>
sealed class PictureFold(Widget picture, Label title, Label desc, Widget cross) : Component, IEnable, ILateFrame
{
    public const float Height = 66;

    public override Phase Phase => Phase.Widget;

    void IEnable.enable() => arrange();

    void ILateFrame.lateFrame(float dt) => arrange();

    void arrange()
    {
        var isLine = PlayBhv.isWindowOpen;
        var height = isLine ? NoticeCard.Height : Height;
        var middle = height / 2;
        ((Widget)Node).Height = height;
        picture.LocalScale = new(height / Height);
        // It shrinks towards its middle.
        picture.Box = new(middle - Height / 2, middle - Height / 2, Height, Height);
        place(title, height + 14, isLine ? middle : 23);
        place(desc, isLine ? title.Box.X + title.PrintedWidth + 8 : title.Box.X, isLine ? middle : 43);
        place(cross, cross.Box.X, middle);
    }

    static void place(Widget part, float x, float y) => part.Box = part.Box with { X = x, Y = y - part.Box.Height / 2 };
}
