using Assets.game.user;
using Assets.Lib.work;

namespace Assets.S.play.manager;

/// <summary>Keeps the menu small until the town can be defended.</summary>
public sealed class MainMenuGateCtrl : Job
{
    protected override void onStart()
    {
        base.onStart();
        apply();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (apply()) SingleJob<MainMenuGateCtrl>.finish(forget: true);
    }

    static bool apply()
    {
        var isOpen = !UserDataHolder.current!.stage.townDefense.isLocked;
        if (PlayBhv.UIBhv?.Bottom.MainMenu is not { } menu) return isOpen;
        foreach (var button in (ReadOnlySpan<Button>)[menu.Town, menu.Quest, menu.Dungeon, menu.Party]) button.Node.Active = isOpen;
        return isOpen;
    }
}
