using Assets.data.ads;

namespace Assets.G.ui.advert;

/// <summary>Stands in for an advertising service: instead of a video the player waits for a few seconds.</summary>
public sealed class CountdownAds : IGameIdAds
{
    IGameIdAdsListener? listener;

    public bool isInitialized => listener != null;

    public void init(string gameId, IGameIdAdsListener listener) => this.listener = listener;

    public bool isReady(string placement) => true;

    public void show(string placement)
    {
        if (World.Current.Scenes.find<Canvas>() is { } canvas)
            canvas.addChild(Bhv.layout(watched => listener!.finished(placement, watched ? GameIdAdsEnd.finished : GameIdAdsEnd.skipped)));
        else listener!.finished(placement, GameIdAdsEnd.failed);
    }
}
