namespace Assets.Lib.jobs;

/// <summary>Keeps one shared job of a class, for jobs that must never run twice at once.</summary>
public static class SingleJob<T> where T : WorkItem, new()
{
    static readonly WorldValue<T?> shared = new();

    public static T? instance => shared.Value;

    public static bool isStarted => instance is { isStarted: true };

    /// <summary>Makes sure that the job runs in this worker; a running one is left as it is.</summary>
    public static T run(Worker worker)
    {
        var job = shared.Value;
        if (job == null)
        {
            shared.Value = job = new T();
            job.setKeepAlive(true);
        }
        if (!job.isStarted) worker.startJob(job);
        return job;
    }

    /// <summary>Finishes the job when it runs. With <paramref name="forget"/> the next <see cref="run"/> makes a new one.</summary>
    public static void finish(bool forget)
    {
        if (instance is not { } job) return;
        // A forgotten job never runs again, so its worker needn't keep it.
        if (forget) job.setKeepAlive(false);
        if (job.isStarted) job.finish();
        if (forget) shared.Value = null;
    }
}
