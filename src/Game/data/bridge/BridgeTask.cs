using Assets.Lib.jobs;

namespace Assets.data.bridge;

/// <summary>
/// A job around one query of the platform: it waits until its object is free, asks once and ends with the answer.
/// </summary>
public abstract class BridgeTask : Job
{
    /// <summary>How often the query was asked for.</summary>
    public int attempts { get; private set; }

    /// <summary>−1 until the answer came.</summary>
    public int resultCode { get; private set; } = -1;

    /// <summary>Whether the object that answers the query has something else to do.</summary>
    protected abstract bool isTargetBusy { get; }

    protected override void onStart()
    {
        base.onStart();
        resultCode = -1;
        attempts = 0;
        tryIssue();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        tryIssue();
    }

    /// <summary>Starts the query with <see cref="onQueryResult"/> as its callback.</summary>
    protected abstract void issue();

    protected void onQueryResult(QueryResult result)
    {
        if (isDone) return;         // the task was cancelled and the query ran on
        resultCode = result.code;
        finish();
    }

    void tryIssue()
    {
        if (isTargetBusy) return;
        attempts++;
        issue();
    }
}
