namespace Assets.data.ads;

public enum RewardAdsState { none, idle, loading, loaded, showing, finish, init_failed, load_failed, show_failed }

/// <summary>Brings the adverts of one service. It loads one at a time and pauses after a failure.</summary>
public abstract class RewardAdsProvider
{
    internal const int Messages = 681962541;

    /// <summary>Seconds.</summary>
    const float pauseAfterShow = 3, pauseAfterLoad = 300;

    public RewardAdsState state
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            stateTime = 0;
        }
    }

    /// <summary>Seconds since the state changed.</summary>
    public float stateTime { get; private set; }

    public bool isIdle => state == RewardAdsState.idle;

    public virtual AdsStatus availability => state switch
    {
        RewardAdsState.loaded => AdsStatus.ready,
        RewardAdsState.showing => AdsStatus.showing,
        _ => AdsStatus.notLoaded,
    };

    public bool beginLoad()
    {
        state = RewardAdsState.loading;
        if (startLoad()) return true;
        if (state == RewardAdsState.loading) state = RewardAdsState.load_failed;
        return false;
    }

    public AdsStatus showVideo()
    {
        if (availability is not AdsStatus.ready and var refusal) return refusal;
        state = RewardAdsState.showing;
        if (startShow()) return AdsStatus.ready;
        if (state == RewardAdsState.showing) failShow();
        return AdsStatus.failed;
    }

    internal void step(float dt)
    {
        stateTime += dt;
        if (state == RewardAdsState.finish
            || state == RewardAdsState.show_failed && stateTime >= pauseAfterShow
            || state == RewardAdsState.load_failed && stateTime >= pauseAfterLoad) becomeIdle();
    }

    /// <summary>Asks the service for an advert; false when it can't be asked.</summary>
    protected abstract bool startLoad();

    protected abstract bool startShow();

    protected virtual void onEnterIdle() { }

    /// <summary>The service is there, or won't be for the rest of the run.</summary>
    protected void initResult(bool ok)
    {
        if (ok) becomeIdle();
        else state = RewardAdsState.init_failed;
    }

    protected void loadResult(bool ok)
    {
        if (!ok) state = RewardAdsState.load_failed;
        else if (state != RewardAdsState.loaded)
        {
            state = RewardAdsState.loaded;
            RewardAdsCtrl.Inst.enqueueReady(this);
        }
    }

    protected void showResult(AdsResult result)
    {
        if (result is AdsResult.earned or AdsResult.closed) state = RewardAdsState.finish;
        else failShow();
        RewardAdsCtrl.Inst.report(result);
    }

    void becomeIdle()
    {
        if (isIdle) return;
        state = RewardAdsState.idle;
        onEnterIdle();
    }

    void failShow()
    {
        if (state == RewardAdsState.show_failed) return;
        state = RewardAdsState.show_failed;
        RewardAdsCtrl.Inst.report(AdsResult.failed);
    }
}
