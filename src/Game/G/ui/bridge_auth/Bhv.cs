using Assets.game.bridge;

namespace Assets.G.ui.bridge_auth;

/// <summary>Signs in to the game platform and out. It keeps the element made for the platform that there is.</summary>
public sealed class Bhv : SystemBhv
{
    element.Bhv? chosen;

    /// <summary>40 high.</summary>
    public Bhv(float x, float y, float width = 150) =>
        new Widget { Box = new(x, y, width, 40), Children = [Fake = new(width), PlatformElement = new(width)] }.add(this);

    public element.Bhv Fake { get; }

    public element.Bhv PlatformElement { get; }

    public bool OptionEnableSignOut { get; private set; } = true;

    /// <summary>Whether a player who is signed in may sign out here.</summary>
    public Bhv optionEnableSignOut(bool on)
    {
        OptionEnableSignOut = on;
        return this;
    }

    protected override void onCreate()
    {
        var auth = BridgeRegistry.Inst.authBridge;
        chosen = auth switch { { isFake: true } => Fake, { isPlatformService: true } => PlatformElement, _ => null };
        foreach (var each in (ReadOnlySpan<element.Bhv>)[Fake, PlatformElement])
            if (each != chosen) each.Node.destroy();
        chosen?.ownerBhv(this).authObj(auth!).show();
    }
}
