using Assets.game.bridge;

namespace Assets.G.ui.bridge_auth;

/// <summary>Signs in to the game platform and out. It keeps the element made for the platform that there is.</summary>
public sealed class Bhv : SystemBhv
{
    element.Bhv? chosen;

    public required element.Bhv Fake { get; init; }

    public required element.Bhv PlatformElement { get; init; }

    public bool OptionEnableSignOut { get; private set; } = true;

    /// <summary>40 high.</summary>
    public static Node layout(float x, float y, out Bhv widget, float width = 150)
    {
        Node fake, platform;
        var root = new Widget { Box = new(x, y, width, 40), Children = [fake = element.Bhv.layout(width), platform = element.Bhv.layout(width)] };
        widget = root.add(new Bhv { Fake = fake.get<element.Bhv>()!, PlatformElement = platform.get<element.Bhv>()! });
        return root;
    }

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
