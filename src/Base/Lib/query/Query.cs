namespace Assets.Lib.query;

public delegate void ResultCallback(QueryResult result);

public delegate void CodeCallback(int code);

public delegate void ErrorCallback(Exception error, int code);

/// <summary>
/// An operation that ends, at once or later, with one result: a purchase, a save, a sign-in. It can run again when
/// it has ended. Its owner, if it has one, hears of its start, its end and its notices.
/// </summary>
public abstract class Query : OwnedObj<QueryListener>
{
    ResultCallback? callback;
    bool isEnding;

    public event Callback? started;
    public event ResultCallback? finished;
    public event CodeCallback? noticed1;
    public event CodeCallback? noticed2;
    public event CodeCallback? noticed3;
    public event ErrorCallback? errorNoticed;

    /// <summary>Until the result was delivered and everybody has heard of it.</summary>
    public bool isRunning { get; private set; }

    /// <summary>The last run's result, if the query keeps it.</summary>
    public QueryResult? lastResult { get; private set; }

    public bool lastSucceeded => lastResultIs(ResultCode.Success);

    internal bool KeepsResult { get; set; }

    public bool lastResultIs(int code) => lastResult?.code == code;

    /// <summary>False when the query runs already; then the callback hears so at once.</summary>
    public bool start(ResultCallback? callback = null)
    {
        if (isRunning)
        {
            callback?.Invoke(new(this, ResultCode.Running));
            return false;
        }
        isRunning = true;
        this.callback = callback;
        if (KeepsResult) lastResult = null;
        try
        {
            onRun();
            started?.Invoke();
            owner?.raiseStarted(this);
        }
        catch
        {
            end();
            throw;
        }
        return true;
    }

    /// <summary>Delivers the run's result. False when nothing runs or the result is being delivered already.</summary>
    public bool finish(QueryResult result)
    {
        if (!isRunning || isEnding) return false;
        isEnding = true;
        if (KeepsResult) lastResult = result;
        try
        {
            if (callback != null) callback(result);
            else onResult(result);
            onEnd(result);
            finished?.Invoke(result);
            owner?.raiseFinished(this, result);
        }
        finally { end(); }
        return true;
    }

    public bool finish(int code) => finish(new QueryResult(this, code));

    public bool cancel()
    {
        if (!isRunning || isEnding) return false;
        onCancel();
        finish(ResultCode.Cancelled);
        onCancelled();
        return true;
    }

    /// <summary>Ends with success and answers true.</summary>
    public bool succeed()
    {
        finish(ResultCode.Success);
        return true;
    }

    /// <summary>Ends with success and answers whether anything ran.</summary>
    public bool finishSuccess() => finish(ResultCode.Success);

    /// <summary>Ends with the code and answers true.</summary>
    public bool finishCode(int code)
    {
        finish(code);
        return true;
    }

    /// <summary>Ends with the code and answers false.</summary>
    public bool failCode(int code)
    {
        finish(code);
        return false;
    }

    /// <summary>Something went wrong inside: the log gets the code, the caller a plain failure. Answers false.</summary>
    public bool fault(int code)
    {
        faultCode(code);
        return false;
    }

    /// <summary>As <see cref="fault"/>, but answers whether anything ran.</summary>
    public bool faultCode(int code)
    {
        Log.error($"QE-{code}");
        return finish(ResultCode.Failure);
    }

    /// <summary>A result to put values into before it is delivered.</summary>
    public QueryResult successResult() => new(this, ResultCode.Success);

    public void notice1(int code)
    {
        onNotice1(code);
        noticed1?.Invoke(code);
        owner?.raiseNotice1(this, code);
    }

    public void notice2(int code)
    {
        onNotice2(code);
        noticed2?.Invoke(code);
        owner?.raiseNotice2(this, code);
    }

    public void notice3(int code)
    {
        onNotice3(code);
        noticed3?.Invoke(code);
        owner?.raiseNotice3(this, code);
    }

    public void noticeError(Exception error, int code)
    {
        onNoticeError(error, code);
        errorNoticed?.Invoke(error, code);
        owner?.raiseNoticeError(this, error, code);
    }

    /// <summary>Takes the result of a run that was started without a callback.</summary>
    protected virtual void onResult(QueryResult result) { }

    /// <summary>Runs last, when the query can start again.</summary>
    protected virtual void cleanup() { }

    protected virtual void onRun() { }

    protected virtual void onEnd(QueryResult result) { }

    protected virtual void onCancel() { }

    protected virtual void onCancelled() { }

    protected virtual void onNotice1(int code) { }

    protected virtual void onNotice2(int code) { }

    protected virtual void onNotice3(int code) { }

    protected virtual void onNoticeError(Exception error, int code) { }

    void end()
    {
        callback = null;
        isEnding = false;
        isRunning = false;
        cleanup();
    }
}

public static class Queries
{
    /// <summary>Lets the query remember the result of its last run.</summary>
    public static T keepResult<T>(this T query, bool keep) where T : Query
    {
        query.KeepsResult = keep;
        return query;
    }
}
