namespace Assets.S.play.ui.popup.skin_win;

/// <summary>What the hero can wear.</summary>
public sealed class Bhv : PlayWindow
{
    public required skin_page.Bhv SkinPage { get; init; }

    [Template("play/window/skin_win")]
    static Node layout()
    {
        var page = new Node("SkinPage").add(new skin_page.Bhv());
        var window = WindowFrame.large(("ui.hero_skin", 101, "Skins"), hasTabs: false, [], page);
        window.add(new Bhv { SkinPage = page });
        return window;
    }

    public Bhv pageSkin()
    {
        SkinPage.show();
        return this;
    }

    protected override void onClosing() => closeAll();
}
