using Assets.game.advice;
using Assets.game.user;
using Assets.Lib.jobs;

namespace Assets.S.play.tutorial;

/// <summary>
/// Who doesn't get past a stage finds the advice above the menu, until he has followed it. The card of a defeat comes
/// and goes too fast for some, and who neither wins nor falls never sees one. In his first lives he also hears it when he
/// wins and forgets what he could have: the more that is, the sooner.
/// </summary>
public sealed class AdviceNotice : Job
{
    const float interval = 2, patience = 180, attention = 30;

    /// <summary>Who wins and has read it so long, or closed it, knows and has some minutes of peace.</summary>
    const float reading = 60, peace = 300;

    /// <summary>Until he can have followed it.</summary>
    const float news = 30;

    /// <summary>Who wins at once stops only for a third more damage. The longer a stage takes him, the less is worth a word.</summary>
    const double difference = 0.3;

    /// <summary>Until who knows the game hears it. At double speed one is enough, as it is for a newcomer, who may have missed the card.</summary>
    const int falls = 2;

    /// <summary>So many of them are one discovery after the other.</summary>
    const int newLives = 3;

    readonly SpellPointer pointer = new();
    GameUserData user = null!;
    long stage;
    int deaths, enough;
    double damageThen;

    /// <summary>What he could have gained with all that lay unused, on average of the last half minute.</summary>
    double missed;

    float standing, countdown, read, quiet, age;
    bool isClosed;

    /// <summary>What he reads now.</summary>
    public Advice shown { get; private set; }

    /// <summary>What he has only just begun to read, so that a card doesn't send him elsewhere.</summary>
    public Advice latest => age < news ? shown : default;

    static ui.bottom.important_notice.Bhv? bar => PlayBhv.UIBhv?.Bottom.ImportantNotice;

    bool isNewcomer => user.reincarnation.reincarnationCount < newLives;

    double damage => user.hero.statsView.totalArrowDamage.toDouble();

    bool isShown => shown.Kind != AdviceKind.none;

    /// <summary>The first steps have a panel of their own in the same place, though some let one wait.</summary>
    static bool isOnTheWay => PlayBhv.Director is { isProgressMode: true } && PlayBhv.Current.TutorialCtrl.currentRunner is not { missionUi.isShown: true };

    bool isStanding => standing >= patience || (user.hero.deathCount - deaths) * PlayBhv.passingSpeed >= enough;

    /// <summary>Named since he fell at this stage, and not yet cast; 0 for none.</summary>
    int advisedSpell => (shown.Kind == AdviceKind.spell ? shown : AdviceWords.Heard.last) is { Kind: AdviceKind.spell } advice && isOnTheWay && user.hero.deathCount > deaths
        && PlayBhv.StageBhv.HeroObj.spells.findById((int)advice.Id) is { castable: true } spell && spell.savedSpell.castCount == advice.Done ? (int)advice.Id : 0;

    protected override void onStart()
    {
        base.onStart();
        user = UserDataHolder.user;
        beginStage();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        standing += dt;
        countdown -= dt;
        quiet -= dt;
        age += dt;
        read = isShown && !isStanding ? read + dt : 0;
        pointer.pointAt(advisedSpell);
        if (isShown && !isOnTheWay && bar is { } left) show(left, default);
        if (countdown > 0 || bar is not { isAwaken: true } notice) return;
        countdown = interval;
        // In a new life everything is different.
        if (user.stage.stageProgress.clearedStage < stage) quiet = 0;
        if (user.stage.stageProgress.clearedStage != stage) beginStage();
        // Who has followed it tries the stage again first.
        else if (isShown && damage > damageThen * Math.Exp(shown.Gain / 2)) beginStage(isKnown: true);
        if (isShown && (!notice.isNoticeShowing || read > reading))
        {
            (isClosed, quiet) = (isStanding, peace);
            show(notice, default);
        }
        show(notice, isOnTheWay && !isClosed && (isShown || !notice.isNoticeShowing) ? find() : default);
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (bar is { } notice) show(notice, default);
    }

    Advice find()
    {
        if (!isStanding && (!isNewcomer || quiet > 0)) return default;
        // What he reads stays when he wins the stage meanwhile.
        var least = isStanding ? 0 : difference * (isShown ? 0.5 : 1 - standing / patience);
        var advice = AdviceWords.newAdvisor().find(repeats: true, least: least);
        missed += (advice.Gain - missed) * interval / attention;
        return missed >= least ? advice : default;
    }

    /// <param name="isKnown">He has stood here before, so one more fall is enough.</param>
    void beginStage(bool isKnown = false)
    {
        (stage, deaths, standing, isClosed) = (user.stage.stageProgress.clearedStage, user.hero.deathCount, 0, false);
        enough = isKnown || isNewcomer ? 1 : falls;
    }

    void show(ui.bottom.important_notice.Bhv notice, Advice advice)
    {
        var isNew = !advice.isSame(shown);
        if (isNew && isShown) notice.hideNotice();
        shown = advice;
        if (!isShown) return;
        notice.text(AdviceWords.of(advice).Text).onClick(ui.popup.AdvisedPage.of(advice)).updateUI();
        if (!isNew) return;
        (damageThen, age) = (damage, 0);
        notice.showNotice();
    }
}
