namespace Assets.Lib.query;

/// <summary>The codes that every query can end with; the others belong to the kind of query.</summary>
public static class ResultCode
{
    public const int Failure = 0;
    public const int Success = 1;
    public const int Cancelled = 101;

    /// <summary>Refused, because the query runs already.</summary>
    public const int Running = 104;
}

/// <summary>How a query ended, with values that some kinds add.</summary>
public class QueryResult(Query query, int code) : OwnedObj<Query>(query)
{
    ContextBag? context;

    public int code { get; } = code;

    public bool isSuccess => code == ResultCode.Success;

    public bool isFail => code == ResultCode.Failure;

    public ContextBag Context => context ??= new();

    public bool @is(int other) => code == other;

    public QueryResult put(string name, object? value)
    {
        Context.set(name, value);
        return this;
    }
}
