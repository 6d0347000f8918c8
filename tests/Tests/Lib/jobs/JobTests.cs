/*
 * Checks the life of a single job, from waiting through started to finished or cancelled, and of
 * sequences and single jobs built on it. Time enters through update alone, so tests move jobs on
 * by hand with exact numbers. NoteJob writes each hook into a log, whose text shows the order in
 * which they ran.
 */
using Assets.Lib.jobs;

namespace Tests.Lib.jobs;

public class JobTests
{
    /// <summary>
    /// Four updates of 0.75 s offer 3 s. With a duration of 2 the third step is cut to 0.5 and the
    /// fourth is not delivered; a duration of 0 means no limit.
    /// </summary>
    [Theory]
    [InlineData(2f, new[] { 0.75f, 0.75f, 0.5f }, JobState.FINISH)]
    [InlineData(0f, new[] { 0.75f, 0.75f, 0.75f, 0.75f }, JobState.START)]
    public void The_steps_of_a_job_add_up_to_its_duration(float duration, float[] expected, JobState end)
    {
        var steps = new List<float>();
        var job = new Job().setDuration(duration).setOnUpdate((_, dt) => steps.Add(dt));
        job.start();

        for (var i = 0; i < 4; i++) job.update(0.75f);

        Assert.Equal(expected, steps);
        Assert.Equal(end, job.state);
    }

    [Fact]
    public void Only_a_reset_job_starts_again()
    {
        var job = new NoteJob();
        // A waiting job can be neither cancelled nor finished: no hook runs.
        job.cancel();
        job.finish();
        Assert.Equal("wait", job.text);

        job.start();
        job.finish();
        // Once ended, a job ignores cancel and start until it is reset.
        job.cancel();
        job.start();
        Assert.Equal("wait start finish end", job.text);

        job.reset();
        job.start();
        // Resetting a running job leads straight back to waiting, with no cancel or end in
        // between.
        job.reset();
        Assert.Equal("wait start finish end wait start wait", job.text);
    }

    [Fact]
    public void A_reset_asked_for_by_a_hook_waits_for_the_end()
    {
        var job = new NoteJob();
        // The reset is asked for in the middle of the ending. Carried out at once, it would put
        // "wait" before "end" and "ended".
        job.finished += j => j.reset();
        job.ended += _ => job.log.Add("ended");
        job.start();

        job.finish();

        Assert.Equal("wait start finish end ended wait", job.text);
    }

    [Theory]
    [InlineData(0f, 0f, 2f, false, 2f)]   // no limit yet
    [InlineData(3f, 2f, 2f, false, 2f)]   // 1 s left: longer
    [InlineData(3f, 2f, 2f, true, 2f)]
    [InlineData(5f, 2f, 2f, true, 3f)]    // runs longer anyway
    public void An_extended_job_has_at_least_that_time_left(float duration, float passed, float seconds, bool restart, float left)
    {
        var job = new Job().setDuration(duration);
        job.start();
        job.update(passed);

        job.extend(seconds, restart);

        Assert.Equal(left, job.remainingTime);
        // Restarting sets elapsed to 0 only if the job needed more time. With 3 s of duration and
        // 2 passed, 2 s left means elapsed 0 after a restart, otherwise elapsed 2 and a later end.
        // With 5 s of duration 3 are left anyway, so nothing changes.
        Assert.Equal(restart && left == seconds ? 0 : passed, job.elapsed);
    }

    [Fact]
    public void A_sequence_starts_the_next_job_when_the_last_is_done()
    {
        var job = new NoteJob();
        var sequence = new DelayJob(2.5f).then(job);
        sequence.start();
        sequence.update(2);
        Assert.Equal("wait", job.text);
        sequence.update(1);
        Assert.Equal("wait start", job.text);
        sequence.update(1);
        // The delay of 2.5 s ended 0.5 s before the end of its update. That rest is not handed on,
        // or elapsed would be 1.5.
        Assert.Equal(1, job.elapsed);
        // Finished from outside, the job is noticed by the sequence at its next update.
        job.finish();
        sequence.update(1);
        Assert.True(sequence.isDone);

        sequence.reset();
        sequence.start();
        Assert.True(sequence.isStarted);
    }

    [Fact]
    public void A_sequence_cancelled_by_its_own_job_stays_so()
    {
        var first = new Job();
        var sequence = first.then(new Job());
        // The cancel arrives while the sequence is inside the update of its first job. It must not
        // take the end of that job as a reason to start the next one.
        first.setOnUpdate((_, _) => sequence.cancel());
        sequence.start();

        sequence.update(1);
        sequence.update(1);

        Assert.False(sequence.isStarted);
        Assert.False(sequence.isDone);
        Assert.Equal(JobState.CANCEL, first.state);
    }

    [Fact]
    public void A_single_job_runs_once_until_it_is_forgotten()
    {
        using var world = new TestWorld();
        var worker = new Worker();
        var job = SingleJob<NoteJob>.run(worker);
        Assert.Same(job, SingleJob<NoteJob>.run(worker));
        Assert.Equal("wait start", job.text);

        // Finished but not forgotten, the job can be run again as the same object once the worker
        // has made a pass.
        SingleJob<NoteJob>.finish(forget: false);
        worker.update(1);
        Assert.Same(job, SingleJob<NoteJob>.run(worker));
        Assert.True(SingleJob<NoteJob>.isStarted);

        // Forgetting drops the held job, so the next run makes a new one.
        SingleJob<NoteJob>.finish(forget: true);
        Assert.NotSame(job, SingleJob<NoteJob>.run(worker));
    }
}

/// <summary>Writes down which hooks ran.</summary>
public class NoteJob : Job
{
    /// <summary>
    /// Field initializers run before the base constructor, so the list exists even for a hook
    /// called from there.
    /// </summary>
    public readonly List<string> log = [];

    public string text => string.Join(' ', log);

    protected override void onWait() => log.Add("wait");

    protected override void onStart() => log.Add("start");

    protected override void onFinish() => log.Add("finish");

    protected override void onCancel() => log.Add("cancel");

    protected override void onEnd() => log.Add("end");
}
