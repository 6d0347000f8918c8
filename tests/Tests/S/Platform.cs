using Assets.data.bridge;

namespace Tests.S;

/// <summary>A game platform that does what a test tells it to.</summary>
sealed class Platform : ICloudBridge
{
    public Platform() => Auth = new(this);

    public Account Auth { get; }

    /// <summary>How sign-ins end; none goes on for ever.</summary>
    public int? SignIn { get; set; } = ResultCode.Success;

    /// <summary>How saves, loads and deletes end; none goes on for ever.</summary>
    public int? Answer { get; set; } = ResultCode.Success;

    public byte[]? Saved { get; set; }

    public int checkSave(string filename) => ResultCode.Success;

    public int checkLoad(string filename) => ResultCode.Success;

    public int checkDelete(string filename) => ResultCode.Success;

    public bool save(string filename, byte[] data, ResultCallback callback)
    {
        if (Answer == ResultCode.Success) Saved = data;
        return answer(callback);
    }

    public bool load(string filename, ResultCallback callback) => answer(callback);

    public bool delete(string filename, ResultCallback callback) => answer(callback);

    public void cancelSave(string filename) { }

    public void cancelLoad(string filename) { }

    public void cancelDelete(string filename) { }

    bool answer(ResultCallback callback)
    {
        var query = new Done();
        if (Answer is { } code) callback(new QueryResult(query, code).put("data", Saved));
        return true;
    }

    sealed class Done : Query;

    public sealed class Account(Platform platform) : GameAuthBridge
    {
        public bool IsSignedIn { get; set; }

        public override bool isSignedIn => IsSignedIn;

        protected override CheckedQuery newSignIn() => new SignInQuery(platform).keepResult(true);
    }

    sealed class SignInQuery(Platform platform) : CheckedQuery
    {
        protected override void onRun()
        {
            if (platform.SignIn is not { } code) return;
            platform.Auth.IsSignedIn = code == ResultCode.Success;
            finish(code);
        }
    }
}
