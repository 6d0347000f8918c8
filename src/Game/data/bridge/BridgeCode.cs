namespace Assets.data.bridge;

/// <summary>How queries of the game platform can end, beside the codes of every query.</summary>
public static class BridgeCode
{
    /// <summary>The saved-games service answered something that it shouldn't know.</summary>
    public const int UnknownStatus = -1;
    public const int SignInRefused = 3;
    public const int ServiceError = 11;
    public const int NotAuthenticated = 12;
    public const int TimedOut = 13;

    /// <summary>Another query of the same cloud file runs.</summary>
    public const int FileBusy = 103;
    public const int NoScores = 303;
    public const int InvalidScores = 305;

    /// <summary>The scores that came are those already held.</summary>
    public const int SameScores = 306;
    public const int NoPage = 401;
    public const int SubmitNotAllowed = 403;

    /// <summary>What the save would have replaced couldn't be kept.</summary>
    public const int ReplacementRefused = 404;
    public const int BadInput = 501;
    public const int NotInitialized = 701;
    public const int NotSignedIn = 702;

    /// <summary>Sign-in while signed in, or sign-out while signed out.</summary>
    public const int WrongState = 1011;
    public const int OtherFileLoading = 10011;
}
