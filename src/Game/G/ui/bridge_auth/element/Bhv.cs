using Assets.data.bridge;

namespace Assets.G.ui.bridge_auth.element;

/// <summary>The buttons for one kind of platform.</summary>
public sealed class Bhv : SystemBhv
{
    bridge_auth.Bhv? owner;
    AuthBridge? auth;

    public required Node Con { get; init; }

    public required Button SignIn { get; init; }

    public required Button SignOut { get; init; }

    public required Node SignInPending { get; init; }

    public required Node SignOutPending { get; init; }

    public static Node layout(float width)
    {
        var box = new Rect(0, 0, width, 40);
        Button signIn, signOut;
        Node signingIn, signingOut;
        var con = new Node("Con")
        {
            Children =
            [
                signIn = Style.button(Card.moss, ("ui", 30301, "Sign in"), box, 15),
                signOut = Style.button(Card.teal, ("ui", 30302, "Sign out"), box, 15),
                signingIn = pending(("ui", 30303, "Signing in…")),
                signingOut = pending(("ui", 30304, "Signing out…")),
            ],
        };
        var root = new Node { Active = false, Children = [con] };
        root.add(new Bhv { Con = con, SignIn = signIn, SignOut = signOut, SignInPending = signingIn, SignOutPending = signingOut });
        return root;

        Widget pending(Caption caption) =>
            Style.tag(box, Style.text(caption, box.Width / 2, box.Height / 2, 13, Ink.Bone, TextAlign.Center, box.Width - 16));
    }

    public Bhv ownerBhv(bridge_auth.Bhv widget)
    {
        owner = widget;
        return this;
    }

    public Bhv authObj(AuthBridge bridge)
    {
        auth = bridge;
        return this;
    }

    public override void updateUI()
    {
        Con.Active = auth != null;
        if (auth == null) return;
        SignInPending.Active = auth.isSigningIn;
        SignOutPending.Active = auth.isSigningOut && !auth.isSigningIn;
        SignIn.Node.Active = !auth.isBusy && !auth.isSignedIn;
        SignOut.Node.Active = !auth.isBusy && auth.isSignedIn && owner is { OptionEnableSignOut: true };
    }

    protected override void onCreate()
    {
        SignIn.onClick(() => auth?.signIn(null));
        SignOut.onClick(() => auth?.signOut(null));
        this.updateUIOnUpdate(true);
    }
}
