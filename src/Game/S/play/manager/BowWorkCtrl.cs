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

    public bool canImproveNow => isCooldownOver && bow.canImprove;

    public bool canEvolveNow => isCooldownOver && bow.canEvolve;

    static BowWin? shownWindow => PlayBhv.UIBhv?.Popup.BowWin is { isShown: true } window ? window : null;

    /// <summary>Begins to improve the bow, or stops.</summary>
    public void onImprovePressed()
    {
        switch (bow.getImproveMethod())
        {
            case once:
                stopWork();
                if (isCooldownOver) startImprove();
                break;
            case untilSuccess or onAndOn when isWorking: stopWork(); break;
            case onAndOn when !bow.forge.isForgeBuffActive: showBuffOffer(); break;
            case untilSuccess or onAndOn: startWork(); break;
        }
    }

    public void onEvolvePressed()
    {
        stopWork();
        if (!isCooldownOver || !bow.tryEvolve(onEvolveResult)) return;
        flashWorkingIcon(WorkingType.work_evolving);
        startCooldown();
    }

    public void stopWork() => bow.setForgeRunState(idle);

    /// <summary>Offers the buff without which the forge can't go on and on.</summary>
    public void showBuffOffer()
    {
        PlayBhv.Notices?.noticeCon().showMsgWithButton(offerSeconds).buttonLabel(offerButtonText).title(offerText).onButtonClicked(onBuffOfferClicked).updateUI();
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

    void startCooldown() => cooldown = fullCooldown = bow.forge.forgeIntervalSeconds;

    /// <summary>An attempt that fails by chance is work too and needs its pause.</summary>
    void startImprove()
    {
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
                    window.View.ApUp.addBowImproved(result.Context.get(ResNames.increasedAp, BigIntConst.Zero));
                    celebrate(window, "impSuccess");
                    playForgeSound(SoundId.BowImproved);
                }
                playOnStatusBar("flash");
                break;
            case RefusalCode.RollFailed:
                if (shownWindow is { } open)
                {
                    open.View.modelAni.play("impFail");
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
            window.View.ApUp.addBowEvolved(gain);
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
            case RefusalCode.GoldShort when isHidden && goesOn: break;      // it waits for the gold in silence
            case RefusalCode.GoldShort when isHidden: notices.showMsg(goldShortText); break;
            case RefusalCode.SoulsShort when isHidden && !goesOn: notices.showMsg(soulsShortText); break;
            default: notices.showResultOf(result); break;
        }
    }

    void onWorkBuffActivated()
    {
        if (bow.getImproveMethod() == onAndOn && !isWorking) startWork();
    }
}
