using Assets.data.table;
using Assets.game.core;
using Assets.game.hero;
using Assets.game.user;
using Assets.game.user.buff;
using Assets.Lib.jobs;
using Assets.Lib.sound;
using Assets.S.play.ui.popup.bow_win.view.working_icon;

namespace Assets.S.play.manager;

/// <summary>
/// The work at the forge: improves the bow once, until it succeeds or on and on, evolves it, and shows what came of it.
/// The state of the work is saved, so it goes on when the game is opened again.
/// </summary>
public sealed class BowWorkCtrl : Job
{
    const int once = 0, untilSuccess = 1, onAndOn = BowSection.LegendaryMethod;

    const int idle = 0, improving = 1, waiting = 2;

    const int goldShortText = 21001, soulsShortText = 21002, offerText = 25001, offerButtonText = 20102;

    const float offerSeconds = 3;

    float fullCooldown;
    BowSection bow = null!;
    Buff? forgeBuff;

    /// <summary>She would go on and on, but the fire rests: until it burns again she works as she can.</summary>
    bool missesFire;

    /// <summary>The player wants the next bow, and the smith goes on with this one afterwards.</summary>
    bool isEvolving, goesOnAfter;

    long levelBefore;

    /// <summary>The player has heard that the work waits for gold now and then.</summary>
    bool toldOfWaiting;

    /// <summary>It improves the bow by itself, or waits to go on.</summary>
    public bool isWorking => bow.getForgeRunState() is improving or waiting;

    /// <summary>It improves the bow by itself and doesn't wait.</summary>
    public bool isImproving => bow.getForgeRunState() == improving;

    public bool isCooldownOver => cooldown == 0;

    public bool canUseImproveButton => bow.getImproveMethod() != once || isWorking || isCooldownOver;

    /// <summary>Seconds until the next piece of work may begin.</summary>
    public float cooldown { get; private set; }

    /// <summary>Part of the pause before the next piece of work that is left.</summary>
    public float cooldownFraction => fullCooldown <= 0 ? 0 : cooldown / fullCooldown;

    /// <summary>She is to go on and on, and waits for somebody to light the fire.</summary>
    public bool needsFire => bow.getImproveMethod() == onAndOn && !bow.forge.isForgeBuffActive && forgeBuff is { isReady: true };

    /// <summary>Also where only the fire is out: it is lit behind the same button, or the smith works without it.</summary>
    public bool canImproveNow => isCooldownOver && bow.improveCheck() is ResultCode.Success or RefusalCode.ForgeBuffNeeded;

    /// <summary>The pauses between her tries don't count while the smith works by herself: they would never end.</summary>
    public bool canEvolveNow => (isCooldownOver || isWorking) && bow.canEvolve;

    static BowWin? shownWindow => PlayBhv.UIBhv?.Popup.BowWin is { isShown: true } window ? window : null;

    /// <summary>Begins to improve the bow, or stops.</summary>
    public void onImprovePressed()
    {
        toldOfWaiting = goesOnAfter = false;
        switch (bow.getImproveMethod())
        {
            case once:
                stopWork();
                if (isCooldownOver) startImprove();
                break;
            case untilSuccess or onAndOn when isWorking: stopWork(); break;
            case onAndOn when needsFire: showBuffOffer(); break;
            case onAndOn when !bow.forge.isForgeBuffActive:
                bow.setImproveMethod(untilSuccess);
                missesFire = true;
                startWork();
                break;
            case untilSuccess or onAndOn: startWork(); break;
        }
    }

    /// <summary>The hammer may still rest; then the bow evolves as soon as it can be lifted again.</summary>
    public void onEvolvePressed()
    {
        goesOnAfter |= isWorking;
        bow.setForgeRunState(idle);
        isEvolving = true;
        tryEvolve();
    }

    public void stopWork()
    {
        goesOnAfter = isEvolving = false;
        bow.setForgeRunState(idle);
    }

    /// <summary>Makes way for the next bow; after that she goes on.</summary>
    public void interruptWork()
    {
        var wasWorking = isWorking;
        stopWork();
        goesOnAfter = wasWorking;
    }

    /// <summary>Offers the buff without which the forge can't go on and on.</summary>
    public void showBuffOffer()
    {
        if (PlayBhv.Notices is not { } notices) return;
        if (forgeBuff is { isReady: false }) notices.showMsg(offerText);         // it rests; the window says for how long
        else notices.noticeCon().showMsgWithButton(offerSeconds).buttonLabel(offerButtonText).title(offerText).onButtonClicked(onBuffOfferClicked).updateUI();
    }

    protected override void onStart()
    {
        base.onStart();
        var user = UserDataHolder.user;
        bow = user.hero.bow;
        bow.evolved += onBowEvolved;
        forgeBuff = user.buffs.findBuff(Buff.Forge);
        forgeBuff?.started += onWorkBuffActivated;
        if (isWorking) startWork();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (cooldown > 0) cooldown = Math.Max(0, cooldown - dt);
        if (isEvolving) tryEvolve();
        else if (shownWindow == null) goesOnAfter = false;
        if (!isWorking) return;
        if (bow.getImproveMethod() == once || bow.getImproveMethod() == onAndOn && !bow.forge.isForgeBuffActive) stopWork();
        else tryContinueWork();
    }

    protected override void onEnd()
    {
        base.onEnd();
        bow.evolved -= onBowEvolved;
        forgeBuff?.started -= onWorkBuffActivated;
    }

    static void flashWorkingIcon(WorkingType type) => shownWindow?.View.getWorkingIcon(type)?.playFlash();

    static void playOnStatusBar(string state) => PlayBhv.UIBhv?.Top.StatusBar.BowIconAni.play(state);

    static void playForgeSound(int id)
    {
        if (GameOptions.Inst.bowForgeSound) SoundManager.Inst.playFx(id);
    }

    static void onBuffOfferClicked(MsgWithButtonNotice offer)
    {
        PlayBhv.LiveUI.Popup.popupBuffPurchaseWin().buffObj(Buff.Forge);
        offer.close();
    }

    void tryEvolve()
    {
        if (!isCooldownOver) return;
        isEvolving = false;
        if (bow.tryEvolve(onEvolveResult))
        {
            flashWorkingIcon(WorkingType.work_evolving);
            startCooldown();
        }
        if (goesOnAfter) startWork();
        goesOnAfter = false;
    }

    void startCooldown() => cooldown = fullCooldown = bow.forge.forgeIntervalSeconds;

    /// <summary>An attempt that fails by chance is work too and needs its pause.</summary>
    void startImprove()
    {
        levelBefore = bow.getImproveLevel();
        if (!bow.tryImprove(onImproveResult)) return;
        flashWorkingIcon(WorkingType.work_improving);
        startCooldown();
    }

    void startWork()
    {
        if (bow.getForgeRunState() == idle) bow.setForgeRunState(improving);
        tryContinueWork();
    }

    void tryContinueWork()
    {
        if (!isCooldownOver || !isWorking) return;
        if (!isImproving)
        {
            if (!bow.canImprove) return;
            bow.setForgeRunState(improving);
        }
        startImprove();
    }

    void onImproveResult(QueryResult result)
    {
        if (isWorking) bow.setForgeRunState(stateAfter(result.code));
        switch (result.code)
        {
            case ResultCode.Success:
                if (shownWindow is { } window)
                {
                    window.View.ApUp.addBowImproved(result.Context.get(ResNames.increasedAp, BigIntConst.Zero), bow.view.attackPower.secondary, bow.getImproveLevel() - levelBefore);
                    celebrate(window, "impSuccess");
                    playForgeSound(SoundId.BowImproved);
                }
                playOnStatusBar("flash");
                break;
            case RefusalCode.RollFailed:
                if (shownWindow is { } open)
                {
                    open.View.modelAni.play("impFail");
                    // Who lets her work on sees the next try.
                    if (!isWorking) open.View.ApUp.addBowFailed();
                    playForgeSound(SoundId.BowFailed);
                }
                playOnStatusBar("fail");
                break;
            case RefusalCode.ForgeBuffNeeded: showBuffOffer(); break;
            default: reportResult(result); break;
        }
    }

    int stateAfter(int code) => (code, bow.getImproveMethod()) switch
    {
        (RefusalCode.Complete, _) => idle,
        (RefusalCode.RollFailed, untilSuccess) => improving,
        (ResultCode.Success or RefusalCode.RollFailed, onAndOn) => improving,
        (_, onAndOn) => waiting,
        _ => idle,
    };

    void onEvolveResult(QueryResult result)
    {
        if (result.isSuccess) SoundManager.Inst.playFx(SoundId.BowImproved);
        else reportResult(result);
    }

    void onBowEvolved(BowSection evolved, BigInt gain)
    {
        if (shownWindow is { } window)
        {
            window.View.ApUp.addBowEvolved(gain, evolved.view.attackPower.secondary);
            celebrate(window, "evolveSuccess");
        }
        SoundManager.Inst.playFx(SoundId.BowEvolved);
        playOnStatusBar("flash");
    }

    static void celebrate(BowWin window, string modelMotion)
    {
        window.conAni.play("impSuccess");
        window.View.modelAni.play(modelMotion);
        window.View.ModelFxLvUp.play();
        window.View.updateUI();
    }

    void reportResult(QueryResult result)
    {
        if (PlayBhv.Notices is not { } notices) return;
        var isHidden = shownWindow == null;
        var goesOn = isWorking && bow.getImproveMethod() == onAndOn;
        switch (result.code)
        {
            case RefusalCode.GoldShort when goesOn && (isHidden || toldOfWaiting): break;       // it waits for the gold in silence
            case RefusalCode.GoldShort when isHidden: notices.showMsg(goldShortText); break;
            case RefusalCode.SoulsShort when isHidden && !goesOn: notices.showMsg(soulsShortText); break;
            default:
                toldOfWaiting = goesOn;
                notices.showResultOf(result);
                break;
        }
    }

    void onWorkBuffActivated()
    {
        if (missesFire) bow.setImproveMethod(onAndOn);
        missesFire = false;
        if (bow.getImproveMethod() == onAndOn && !isWorking) startWork();
    }
}
