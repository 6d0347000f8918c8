using Assets.Framework.query;
using Assets.game.core;

namespace Assets.data.bridge;

/// <summary>
/// A job around one query of the platform: it waits until its object is free, asks once and ends with the answer.
/// </summary>
public abstract class BridgeTask : Job
{
    protected bool waitForFree { get; set; }

    /// <summary>How often the query was asked for.</summary>
    public int attempts { get; private set; }

    /// <summary>−1 until the answer came.</summary>
    public int resultCode { get; private set; } = -1;

    protected override void onStart()
    {
        base.onStart();
        resultCode = -1;
        attempts = 0;
        waitForFree = false;
        tryIssue();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        tryIssue();
    }

    protected virtual void tryIssue()
    {
        if (attempts >= 1 && !waitForFree) return;
        attempts++;
        issue();
    }

    /// <summary>Starts the query with <see cref="onQueryResult"/> as its callback.</summary>
    protected abstract void issue();

    protected virtual void onQueryResult(QueryResult result)
    {
        if (isDone) return;
        resultCode = result.code;
        finish();
    }
}
