using Assets.game.user;
using Assets.Lib.jobs;
using MainMenu = Assets.S.play.ui.bottom.main_menu.Bhv;

namespace Assets.S.play.manager;

/// <summary>Keeps the menu small until the town can be defended. Then four buttons pop in, one after the other.</summary>
public sealed class MainMenuGateCtrl : Job
{
    /// <summary>Seconds from one button to the next.</summary>
    const float pause = 0.25f;

    float open;

    static bool isOpen => !UserDataHolder.user.stage.townDefense.isLocked;

    protected override void onStart()
    {
        base.onStart();
        if (PlayBhv.UIBhv?.Bottom.MainMenu is not { } menu) return;
        foreach (var button in buttons(menu)) button.Node.Active = isOpen;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (!isOpen || PlayBhv.UIBhv?.Bottom.MainMenu is not { } menu) return;
        open += dt;
        var left = open / pause;
        foreach (var button in buttons(menu))
        {
            if (left-- < 0) return;
            if (!button.Node.Active) popIn(button.Node);
        }
        SingleJob<MainMenuGateCtrl>.finish(forget: true);
    }

    static Button[] buttons(MainMenu menu) => [menu.Quest, menu.Town, menu.Party, menu.Dungeon];

    static void popIn(Node button)
    {
        button.add(new Animator(Motion.pop("show")));
        button.Active = true;
    }
}
