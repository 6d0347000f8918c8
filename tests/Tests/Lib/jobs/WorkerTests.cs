/*
 * Checks how a worker updates its jobs and when it lets them go. StartJob adds a job and starts
 * it, add leaves it waiting, and each update is one pass over the list. Jobs may change that list
 * during a pass, so several tests do so from inside a hook. The removed list collects what
 * jobRemoved reports, in order.
 */
using Assets.Lib.jobs;

namespace Tests.Lib.jobs;

public class WorkerTests
{
    readonly Worker worker = new();
    readonly List<WorkItem> removed = [];

    public WorkerTests() => worker.jobRemoved += removed.Add;

    [Fact]
    public void A_done_job_leaves_unless_it_is_kept()
    {
        var once = new NoteJob().setDuration(1);
        var kept = new NoteJob().setDuration(1);
        kept.setKeepAlive(true);
        var idle = new NoteJob();
        worker.startJob(once).startJob(kept).add(idle);

        worker.update(1);

        Assert.Equal([once], removed);
        Assert.True(worker.contains(kept));
        // A kept job is reset after its end instead of removed, hence the last "wait".
        Assert.Equal("wait start finish end wait", kept.text);
        Assert.True(idle.isWaiting && worker.contains(idle));
    }

    [Fact]
    public void Jobs_started_and_removed_by_a_hook_change_the_list_after_the_pass()
    {
        var next = new Job();
        var self = new NoteJob();
        // Both changes come while the worker walks its list. Removing a running job cancels it,
        // and the newly started one gets its first update in the next pass, so its elapsed is
        // still 0.
        self.setOnUpdate((_, _) => worker.startJob(next).remove(self));
        worker.startJob(self);

        worker.update(1);

        Assert.Equal("wait start cancel end", self.text);
        Assert.Equal([self], removed);
        Assert.True(next.isStarted && worker.contains(next));
        Assert.Equal(0, next.elapsed);
    }

    [Fact]
    public void A_job_started_again_in_the_pass_in_which_it_ended_runs_on()
    {
        var ending = new Job().setDuration(1);
        // Runs after ending in the same pass, so it sees it done and restarts it before the worker
        // clears up. The worker has to look at the state again then, or it would drop a running
        // job.
        var later = new Job().setOnUpdate((_, _) =>
        {
            // In the second pass ending has run 0.5 of its 1 s, so it is left alone.
            if (!ending.isDone) return;
            ending.reset();
            worker.startJob(ending);
        });
        worker.startJob(ending).startJob(later);

        worker.update(1);
        worker.update(0.5f);

        Assert.Equal(0.5f, ending.elapsed);
    }

    [Fact]
    public void A_job_that_throws_does_not_lock_the_worker()
    {
        worker.startJob(new Job().setOnUpdate((_, _) => throw new InvalidOperationException()));
        // No world is set up here and the exception leaves update. The pass must still count as
        // over, or the add below would have no effect.
        Assert.Throws<InvalidOperationException>(() => worker.update(1));

        var next = new Job();
        worker.add(next);

        Assert.True(worker.contains(next));
    }

    [Fact]
    public void Clearing_ends_every_job_and_tells_it_once()
    {
        var job = new NoteJob();
        // Asks for a removal that clear is already carrying out; it must not be reported twice.
        job.ended += j => worker.remove(j);
        var kept = new Job();
        kept.setKeepAlive(true);
        worker.startJob(job).add(kept);

        // Being kept alive does not protect a job from clear.
        worker.clear();

        Assert.Equal("wait start cancel end", job.text);
        Assert.Equal([job, kept], removed);
        Assert.True(worker.isEmpty);
    }

    [Fact]
    public void Resetting_keeps_only_the_kept_jobs()
    {
        var job = new NoteJob();
        var kept = new NoteJob();
        kept.setKeepAlive(true);
        worker.startJob(job).startJob(kept);

        worker.resetAll();

        Assert.Equal([job], removed);
        // The kept job was running, so it is cancelled and ended before it waits again.
        Assert.Equal("wait start cancel end wait", kept.text);
    }

    [Fact]
    public void A_job_that_fails_is_logged_and_goes_on_like_all_others()
    {
        using var world = new TestWorld();
        // With a world the exceptions go to its error list, and the pass continues.
        world.expectErrors();
        var times = 0;
        var failing = new Job().setOnUpdate((_, _) => throw new InvalidOperationException($"time {++times}"));
        var next = new Job();
        worker.startJob(failing).startJob(next);

        worker.update(1);
        worker.update(1);

        // Both jobs got both updates: the failing one stays in the list, and the one behind it
        // reaches 1 + 1 = 2 s.
        Assert.Equal((2, 2f), (times, next.elapsed));
        Assert.Equal(2, world.Errors.Count);
        Assert.True(worker.contains(failing));
    }

    [Fact]
    public void Jobs_are_found_by_class()
    {
        var derived = new DerivedJob();
        var plain = new NoteJob();
        worker.add(derived).add(plain);
        var all = new List<NoteJob>();

        worker.findAll(all);
        Assert.Equal([derived, plain], all);
        // FindAll also takes derived classes, but find and removeAll want the exact class: derived
        // was added first and is passed over by both.
        Assert.Same(plain, worker.find<NoteJob>());
        worker.removeAll<NoteJob>();
        Assert.Equal([plain], removed);
    }

    sealed class DerivedJob : NoteJob;
}
