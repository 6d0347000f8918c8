namespace Assets.Framework.ani;

/// <summary>Hears when the animator on its own object enters and leaves states that carry an <see cref="AniStateBhv"/>.</summary>
public interface AniStateListener
{
    void stateEntered(in StateInfo state);

    void stateExited(in StateInfo state);
}

/// <summary>Passes an animation state's entering and leaving on to a listener on the animated object.</summary>
public sealed class AniStateBhv : StateBehaviour
{
    public override void onStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.onStateEnter(animator, state, layer);
        animator.get<AniStateListener>()?.stateEntered(state);
    }

    public override void onStateExit(Animator animator, in StateInfo state, int layer)
    {
        base.onStateExit(animator, state, layer);
        animator.get<AniStateListener>()?.stateExited(state);
    }
}
