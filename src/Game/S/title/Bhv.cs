using Assets.data.table;
using Assets.G.ui.system;
using Assets.game.core;
using Assets.game.local;
using Assets.Lib.sound;
using SoundLayout = Assets.G.gui.sound.Layout;

namespace Assets.S.title;

/// <summary>The title: music, a silent sign-in, and the menu that starts the game.</summary>
public sealed class Bhv : FlowScene<Bhv, ui.Bhv>
{
    /// <summary>Date of the Korean terms of service that the player must have confirmed.</summary>
    const int termsKo = 20210512;

    const float musicFade = 0.5f;

    Bhv() : base(new ui.Bhv()) { }

    [Template("scene/title")]
    static Node build() => new Bhv().inTheatre("title", SoundLayout.music(ResNames.titleMusic, "music/title"));

    public static void startLoadUser() => World.Current.Scenes.load(ResNames.loadUserScene);

    protected override void onCreate()
    {
        UI.Version.Text = $"v {BuildMode.versionText}";
        addState<TitleCheckState>(TitleId.check);
        addState<TitleMenuState>(TitleId.menu);
        addState<TitleSignInState>(TitleId.sign_in);
        addState<TitleStartState>(TitleId.start);
    }

    protected override void onBegin()
    {
        if (LanguageMgr.Inst.language == Language.kr && StoredSettings.confirmedTermsKo <= termsKo)
            SystemUIMgr.Inst.termsOfServiceKO.show();
        SoundManager.Inst.bgm.playMusic(ResNames.titleMusic, musicFade, destroyOld: false);
        base.onBegin();
    }

    protected override void onFrame()
    {
        if (World.Current.Input.isPressed(Key.Escape)) SystemUIMgr.Inst.quitConfirm.toggle();
        base.onFrame();
    }
}
