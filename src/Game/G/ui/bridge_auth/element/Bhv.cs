using Assets.data.bridge;

namespace Assets.G.ui.bridge_auth.element;

/// <summary>The buttons for one kind of platform.</summary>
public sealed class Bhv : SystemBhv
{
    bridge_auth.Bhv? owner;
    AuthBridge? auth;

    internal Bhv(float width)
    {
        var box = new Rect(0, 0, width, 40);
        var con = new Node("Con")
        {
            Children =
            [
                SignIn = Style.button(Card.moss, ("ui", 30301, "Sign in"), box, 15),
                SignOut = Style.button(Card.teal, ("ui", 30302, "Sign out"), box, 15),
                SignInPending = pending(("ui", 30303, "Signing in…")),
                SignOutPending = pending(("ui", 30304, "Signing out…")),
            ],
        };
        new Node { Active = false, Children = [con] }.add(this);
        Con = con;

        Widget pending(Caption caption) =>
            Style.tag(box, Style.text(caption, box.Width / 2, box.Height / 2, 13, Ink.Bone, TextAlign.Center, box.Width - 16));
    }

    public Node Con { get; }

    public Button SignIn { get; }

    public Button SignOut { get; }

    public Node SignInPending { get; }

    public Node SignOutPending { get; }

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
