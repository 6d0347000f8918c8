namespace Assets.Lib.query;

/// <summary>
/// A query that may be refused: whoever starts it has checked the conditions before. A refusal is the run's result,
/// so the caller always gets exactly one.
/// </summary>
public abstract class CheckedQuery : Query
{
    /// <summary>A check code of 1 lets the query run; any other ends it at once with that code and answers false.</summary>
    public bool start(ResultCallback? callback, int checkCode)
    {
        if (!start(callback)) return false;
        return checkCode == ResultCode.Success || failCode(checkCode);
    }
}
