using Assets.data.ads;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.G.ui.system.gem_or_ads;

/// <summary>
/// Offers one thing for gems or for an advert, takes the payment and tells its caller. Hiding it forgets everything
/// that the caller has set; an advert that still runs then tells those who began it.
/// </summary>
public sealed class Bhv : SystemBhv
{
    const int refused = 607294615;
    const int spendingRefused = 0, noUser = 201, noPrice = 501, tooFewGems = 20002;

    /// <summary>Taps that are swallowed while an advert runs; after that the player may leave.</summary>
    const int tapsDuringAdvert = 5;

    long price = long.MinValue;
    int inputLock;
    Listeners heard = new();

    Bhv()
    {
        var window = WindowFrame.question(
            Title = Style.heading("", new(24, 28, 304, 88)),
            Close = Style.close(322, -14),
            ShowAds = Style.price(Cost.advert, "", new(24, 128, 146, 48), out var watch),
            UseGem = Style.price(Cost.gem, ("ui", 10202, "Use gems"), new(182, 128, 146, 48), out var value));
        watch.add(new FormatLabel { UseTable = true, TableName = "ui", TextID = 10101 });
        Blackout = window.child("Blackout")!.find<HitShape>()!.Node;
        UseGemValue = value;
        window.add(this);
    }

    public Node Blackout { get; }

    public Button Close { get; }

    public Label Title { get; }

    public Button UseGem { get; }

    public Label UseGemValue { get; }

    public Button ShowAds { get; }

    LongValue gems => field ??= UseGemValue.number("N0");

    [Template("g/ui_imp/system_gem_or_ads/Obj")]
    static Node layout() => new Bhv();

    public Bhv title(string table, int id) => title(TextTableHook.Inst.lookup(table, id) ?? "");

    public Bhv title(string text)
    {
        Title.Text = text;
        return this;
    }

    public Bhv gem(long value)
    {
        if (value == price) return this;
        price = value;
        gems.set(value);
        return this;
    }

    /// <summary>Hears how many gems were paid.</summary>
    public Bhv onUseGem(Action<long> callback)
    {
        heard.useGem = callback;
        return this;
    }

    public Bhv onSuccess(Action callback)
    {
        heard.success = callback;
        return this;
    }

    public Bhv onShowRewardAds(Action callback)
    {
        heard.advertSeen = callback;
        return this;
    }

    public Bhv onShowRewardAdsFailed(Action callback)
    {
        heard.advertFailed = callback;
        return this;
    }

    /// <summary>Hears of every failure, after the callbacks that know its code.</summary>
    public Bhv onError(Action callback)
    {
        heard.error = callback;
        return this;
    }

    public Bhv onErrorWithQueryCode(Action<int> callback)
    {
        heard.paymentError = callback;
        return this;
    }

    public Bhv onErrorWithAdsResult(Action<int> callback)
    {
        heard.advertError = callback;
        return this;
    }

    public Bhv hideOnError(bool on)
    {
        heard.hidesOnError = on;
        return this;
    }

    public Bhv hideOnBlackoutClicked(bool on)
    {
        heard.hidesOnBlackout = on;
        return this;
    }

    public Bhv hideOnSuccess(bool on)
    {
        heard.hidesOnSuccess = on;
        return this;
    }

    protected override void onCreate()
    {
        Blackout.touches().Tapped += () => tap(() =>
        {
            if (heard.hidesOnBlackout) hide();
        });
        Close.onClick(() => tap(hide));
        UseGem.onClick(() => tap(useGems));
        ShowAds.onClick(() => tap(showAdvert));
    }

    protected override void onReset()
    {
        heard = new();
        inputLock = 0;
        title("").gem(0);
    }

    void tap(Action action)
    {
        if (inputLock > 0) inputLock--;
        else action();
    }

    void useGems()
    {
        if (price <= 0)
        {
            Log.error(refused, false, noPrice, price);
            fail(noPrice);
        }
        else if (UserDataHolder.current is not { } user)
        {
            Log.error(refused, false, noUser);
            fail(noUser);
        }
        else if (user.wallet.getGems() < price) fail(tooFewGems);
        else if (!user.wallet.spendGems(price)) fail(spendingRefused);
        else
        {
            heard.useGem?.Invoke(price);
            succeed(heard);
        }
    }

    void showAdvert()
    {
        var asked = heard;
        var status = RewardAdsCtrl.show(earned => onAdvertEnded(asked, earned));
        if (status == AdsStatus.ready)
        {
            inputLock = tapsDuringAdvert;
            return;
        }
        heard.advertError?.Invoke((int)status);
        fail(heard);
    }

    void onAdvertEnded(Listeners asked, bool earned)
    {
        if (asked == heard) inputLock = 0;
        if (earned)
        {
            asked.advertSeen?.Invoke();
            succeed(asked);
        }
        else
        {
            asked.advertFailed?.Invoke();
            fail(asked);
        }
    }

    void fail(int code)
    {
        heard.paymentError?.Invoke(code);
        fail(heard);
    }

    void fail(Listeners asked)
    {
        asked.error?.Invoke();
        if (asked.hidesOnError) hideFor(asked);
    }

    void succeed(Listeners asked)
    {
        asked.success?.Invoke();
        if (asked.hidesOnSuccess) hideFor(asked);
    }

    /// <summary>The dialog may have been closed and opened for something else meanwhile.</summary>
    void hideFor(Listeners asked)
    {
        if (asked == heard) hide();
    }

    /// <summary>What one caller wants to know, and when the dialog leaves by itself.</summary>
    sealed class Listeners
    {
        public Action<long>? useGem;
        public Action? success, advertSeen, advertFailed, error;
        public Action<int>? paymentError, advertError;
        public bool hidesOnError = true, hidesOnBlackout = true, hidesOnSuccess = true;
    }
}
