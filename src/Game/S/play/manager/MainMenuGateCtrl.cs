using Assets.game.user;
using Assets.Lib.jobs;
using MainMenu = Assets.S.play.ui.bottom.main_menu.Bhv;

namespace Assets.S.play.manager;

/// <summary>
/// Keeps the menu small until the town can be defended. Then three buttons pop in, one after the other, and that of the
/// dungeons when the first of them opens.
/// </summary>
public sealed class MainMenuGateCtrl : Job
{
    /// <summary>Seconds from one button to the next.</summary>
    const float pause = 0.25f;

    float rest;

    protected override void onStart()
    {
        base.onStart();
        if (PlayBhv.UIBhv?.Bottom.MainMenu is not { } menu) return;
        foreach (var (button, isOpen) in gates(menu)) button.Node.Active = isOpen;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        rest -= dt;
        if (rest > 0 || PlayBhv.UIBhv?.Bottom.MainMenu is not { } menu) return;
        rest = pause;
        var isAnyClosed = false;
        foreach (var (button, isOpen) in gates(menu))
        {
            if (isOpen && !button.Node.Active)
            {
                popIn(button.Node);
                return;
            }
            isAnyClosed |= !isOpen;
        }
        if (!isAnyClosed) SingleJob<MainMenuGateCtrl>.finish(forget: true);
    }

    static (Button Button, bool IsOpen)[] gates(MainMenu menu)
    {
        var stage = UserDataHolder.user.stage;
        var hasTown = !stage.townDefense.isLocked;
        return [(menu.Quest, hasTown), (menu.Town, hasTown), (menu.Party, hasTown), (menu.Dungeon, stage.dungeonList.dungeons.Any(static dungeon => !dungeon.isLocked))];
    }

    static void popIn(Node button)
    {
        button.add(new Animator(Motion.pop("show")));
        button.Active = true;
    }
}
