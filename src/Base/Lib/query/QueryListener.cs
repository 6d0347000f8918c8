namespace Assets.Lib.query;

/// <summary>Owns queries and tells others what happens to them.</summary>
public class QueryListener
{
    public event Action<Query>? eventStarted;
    public event Action<Query, QueryResult>? eventFinished;
    public event Action<Query, int>? eventNotice1;
    public event Action<Query, int>? eventNotice2;
    public event Action<Query, int>? eventNotice3;
    public event Action<Query, Exception, int>? eventNoticeError;

    internal void raiseStarted(Query query) => eventStarted?.Invoke(query);

    internal void raiseFinished(Query query, QueryResult result) => eventFinished?.Invoke(query, result);

    internal void raiseNotice1(Query query, int code) => eventNotice1?.Invoke(query, code);

    internal void raiseNotice2(Query query, int code) => eventNotice2?.Invoke(query, code);

    internal void raiseNotice3(Query query, int code) => eventNotice3?.Invoke(query, code);

    internal void raiseNoticeError(Query query, Exception error, int code) => eventNoticeError?.Invoke(query, error, code);
}
