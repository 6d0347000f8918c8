using Assets.game.core;

namespace Assets.G.ui.system.terms_of_service_ko;

/// <summary>The terms of service that Korean players confirm once.</summary>
public sealed class Bhv : SystemBhv
{
    const int version = 20210513;

    Bhv()
    {
        var window = WindowFrame.answered(("ui", 30401, "Terms of the house"), new(152, 88, 496, 304),
            Style.paragraph(("ui", 30402, ""), new(184, 132, 432, 180), 14),
            ConfirmButton = Style.button(Card.moss, ("ui", 201, "OK"), new(327, 312, 146, 44), 16));
        window.addChild(Style.blackout());
        window.Depth = SystemDepth.question;
        window.add(this);
    }

    public Button ConfirmButton { get; }

    [Template("g/ui_imp/system_terms_of_service_ko/Obj")]
    static Node layout() => new Bhv();

    protected override void onCreate()
    {
        ConfirmButton.onClick(() =>
        {
            StoredSettings.confirmedTermsKo = version;
            hide();
        });
    }
}
