namespace Assets.Lib.statemch;

/// <summary>
/// Runs changes one at a time: one that is asked for while another runs waits until that one is complete.
/// So hooks and listeners always see whole changes, in the order in which they were asked for.
/// </summary>
struct ChangeQueue<T>
{
    Queue<T>? waiting;

    public bool IsRunning { get; private set; }

    public readonly bool IsBusy => IsRunning || HasWaiting;

    public readonly bool HasWaiting => waiting is { Count: > 0 };

    /// <summary>
    /// Performs the change, now or after those before it. When one throws, the rest wait for the next request.
    /// </summary>
    public void request<TOwner>(T change, TOwner owner, Action<TOwner, T> perform)
    {
        if (IsBusy) (waiting ??= new()).Enqueue(change);
        if (IsRunning) return;
        IsRunning = true;
        try
        {
            if (!HasWaiting) perform(owner, change);
            while (HasWaiting) perform(owner, waiting!.Dequeue());
        }
        finally { IsRunning = false; }
    }
}
