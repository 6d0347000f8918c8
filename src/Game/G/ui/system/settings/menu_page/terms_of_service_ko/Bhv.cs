namespace Assets.G.ui.system.settings.menu_page.terms_of_service_ko;

/// <summary>Opens the terms that players in Korea have accepted.</summary>
public sealed class Bhv : SystemBhv
{
    internal Bhv(Rect box)
    {
        var button = Style.press("row", "row_locked", box, Style.text(("ui", 30401, "Terms of the house"), box.Width / 2, box.Height / 2, 11, align: TextAlign.Center, width: box.Width - 8));
        button.Node.add(this);
        Button = button;
    }

    public Button Button { get; }

    protected override void onCreate() => Button.onClick(() => SystemUIMgr.Inst.termsOfServiceKO.show());
}
