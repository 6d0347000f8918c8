using Assets.game.core;

namespace Assets.G.ui.system.terms_of_service_ko;

/// <summary>The terms of service that Korean players confirm once.</summary>
public sealed class Bhv : SystemBhv
{
    const int version = 20210513;

    const string terms = """
        이 게임은 이 컴퓨터에 저장되며, 저장 파일은 플레이어의 것입니다.
        게임 데이터를 고쳐 순위에 영향을 주는 행위는 허용되지 않습니다.
        문제 신고를 보내면 저장 파일과 기기 정보가 함께 전송됩니다.
        """;

    public required Button ConfirmButton { get; init; }

    [Template("g/ui_imp/system_terms_of_service_ko/Obj")]
    static Node layout()
    {
        Button confirm;
        var window = WindowFrame.small("이용 약관", new(152, 88, 496, 304), [],
            Style.paragraph(terms, new(184, 140, 432, 180), 14),
            confirm = Style.button(Card.moss, "동의", new(327, 318, 146, 44), 16));
        window.addChild(Style.blackout());
        window.Depth = SystemDepth.question;
        window.add(new Bhv { ConfirmButton = confirm });
        return window;
    }

    protected override void onCreate() => ConfirmButton.onClick(() =>
    {
        StoredSettings.confirmedTermsKo = version;
        hide();
    });
}
