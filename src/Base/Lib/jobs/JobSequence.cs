namespace Assets.Lib.jobs;

/// <summary>Runs items one after the other. Its members get no late ticks.</summary>
public sealed class JobSequence : WorkItem
{
    readonly List<WorkItem> members = [];
    int currentIndex = -1;

    public JobSequence(WorkItem first) => then(first);

    public override bool isStarted => current is { isStarted: true };

    /// <summary>All members have run. A sequence that was finished or cancelled from outside is not done.</summary>
    public override bool isDone => currentIndex == members.Count;

    WorkItem? current => currentIndex >= 0 && currentIndex < members.Count ? members[currentIndex] : null;

    public JobSequence then(WorkItem next)
    {
        members.Add(next);
        next.setKeepAlive(keepAlive);
        return this;
    }

    public override WorkItem setKeepAlive(bool keep)
    {
        foreach (var member in members) member.setKeepAlive(keep);
        return base.setKeepAlive(keep);
    }

    public override void start()
    {
        currentIndex = 0;
        current?.start();
    }

    public override void update(float dt)
    {
        if (current is not { } member) return;
        var index = currentIndex;
        member.update(dt);
        // The member's hooks may have ended or restarted the whole sequence.
        if (currentIndex != index || !member.isDone) return;
        currentIndex++;
        current?.start();
    }

    public override void lateTick() { }

    public override void finish()
    {
        current?.finish();
        currentIndex = -1;
    }

    public override void cancel()
    {
        current?.cancel();
        currentIndex = -1;
    }

    public override void reset()
    {
        currentIndex = -1;
        foreach (var member in members) member.reset();
    }
}
