using Assets.Lib.file;

namespace Assets.data.ads;

/// <summary>An advertising service that tells in plain words what happens.</summary>
public interface ISdkKeyAds
{
    void init(string sdkKey, Action<string> listener);

    bool isReady(string zone);

    void load(string zone);

    void show(string zone);
}

public sealed class SdkKeyAdsProvider : RewardAdsProvider
{
    const int started = 1983826019;

    readonly ISdkKeyAds? service;

    public SdkKeyAdsProvider(ISdkKeyAds? service)
    {
        if (service == null || BuildMode.thirdAdsProviderIdle)
        {
            initResult(false);
            return;
        }
        this.service = service;
        service.init(Settings.Inst.adverts.sdkKey, onMessage);
        initResult(true);
        Log.desc(started, false, 30001);
    }

    static string zone => Settings.Inst.adverts.zone;

    protected override bool startLoad()
    {
        if (service == null) return false;
        if (service.isReady(zone)) loadResult(true);
        else service.load(zone);
        return true;
    }

    protected override bool startShow()
    {
        if (service == null) return false;
        service.show(zone);
        return true;
    }

    void onMessage(string message)
    {
        if (message.Contains("REWARDAPPROVEDINFO")) showResult(AdsResult.earned);
        else if (message.Contains("LOADEDREWARDED")) loadResult(true);
        else if (message.Contains("LOADREWARDEDFAILED"))
        {
            loadResult(false);
            Log.warning(Messages, false, 30001);
        }
        else if (message.Contains("HIDDENREWARDED")) showResult(AdsResult.closed);
        else if (message.Contains("REWARDREJECTED")) fail(30011);
        else if (message.Contains("REWARDTIMEOUT")) fail(30012);
        else if (message.Contains("USERCLOSEDEARLY")) fail(30013);
    }

    void fail(int reason)
    {
        showResult(AdsResult.failed);
        Log.warning(Messages, false, reason);
    }
}
