namespace Assets.Lib.jobs;

/// <summary>Actions in place of overridden hooks, for jobs too small for a class of their own.</summary>
sealed class JobActions
{
    public Action<Job>? Wait, Start, LateTick, Finish, Cancel, End;
    public Action<Job, float>? Update;
}

/// <summary>Settings that answer the job, so that the chain keeps its class.</summary>
public static class JobChain
{
    extension<T>(T job) where T : Job
    {
        public T setDuration(float seconds)
        {
            job.duration = seconds;
            return job;
        }

        public T setOnWait(Action<Job>? action) => job.set(a => a.Wait = action);

        public T setOnStart(Action<Job>? action) => job.set(a => a.Start = action);

        public T setOnUpdate(Action<Job, float>? action) => job.set(a => a.Update = action);

        public T setOnLateTick(Action<Job>? action) => job.set(a => a.LateTick = action);

        public T setOnFinish(Action<Job>? action) => job.set(a => a.Finish = action);

        public T setOnCancel(Action<Job>? action) => job.set(a => a.Cancel = action);

        public T setOnEnd(Action<Job>? action) => job.set(a => a.End = action);

        T set(Action<JobActions> change)
        {
            change(job.Actions ??= new());
            return job;
        }
    }
}
