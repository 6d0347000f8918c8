namespace Engine;

/// <summary>What an animator tells of a state: how far it has come (it passes 1), and how it plays.</summary>
public readonly record struct StateInfo(string Name, float NormalizedTime, float Length, float Speed, bool Loop);

/// <summary>Belongs to clips and hears when an animator enters and leaves them. Holds nothing that changes.</summary>
public abstract class StateBehaviour
{
    public virtual void onStateEnter(Animator animator, in StateInfo state, int layer) { }

    public virtual void onStateExit(Animator animator, in StateInfo state, int layer) { }
}
