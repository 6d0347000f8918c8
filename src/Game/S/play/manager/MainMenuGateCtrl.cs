using Assets.game.user;
using Assets.Lib.jobs;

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

    /// <summary>True when nothing is hidden any more.</summary>
    static bool apply()
    {
        if (PlayBhv.UIBhv?.Bottom.MainMenu is not { } menu) return false;
        var isOpen = !UserDataHolder.user.stage.townDefense.isLocked;
        foreach (var button in (ReadOnlySpan<Button>)[menu.Town, menu.Quest, menu.Dungeon, menu.Party]) button.Node.Active = isOpen;
        return isOpen;
    }
}
