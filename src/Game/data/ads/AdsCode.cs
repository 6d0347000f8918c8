namespace Assets.data.ads;

/// <summary>How something that is paid by watching an advert can be refused.</summary>
public static class AdsCode
{
    public const int Failed = 50000;
    public const int NotLoaded = 50001;
    public const int Showing = 50002;
    public const int NotWatched = 50003;

    /// <summary>1 when an advert can be shown, or is shown now.</summary>
    public static int of(AdsStatus status) => status switch
    {
        AdsStatus.ready => ResultCode.Success,
        AdsStatus.notLoaded => NotLoaded,
        AdsStatus.showing => Showing,
        _ => Failed,
    };
}
