using Assets.game.advice;
using Assets.game.user;
using Assets.Lib.jobs;

namespace Assets.S.play.tutorial;

/// <summary>
/// Who doesn't get past a stage finds the advice above the menu, until he has followed it. The card of a defeat comes
/// and goes too fast for some, and who neither wins nor falls never sees one.
/// </summary>
public sealed class AdviceNotice : Job
{
    const float interval = 2, patience = 180;

    /// <summary>At double speed the first is one too many.</summary>
    const int falls = 2;

    GameUserData user = null!;
    Advice shown, closed;
    long stage;
    int deaths;
    double damageThen;
    float standing, countdown;

    static ui.bottom.important_notice.Bhv? bar => PlayBhv.UIBhv?.Bottom.ImportantNotice;

    double damage => user.hero.statsView.totalArrowDamage.toDouble();

    bool isShown => shown.Kind != AdviceKind.none;

    /// <summary>The first steps have a panel of their own in the same place.</summary>
    bool isStanding => PlayBhv.Director is { isProgressMode: true } && PlayBhv.Current.TutorialCtrl.currentRunner == null
        && (standing >= patience || (user.hero.deathCount - deaths) * PlayBhv.passingSpeed >= falls);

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
        if (countdown > 0 || bar is not { isAwaken: true } notice) return;
        countdown = interval;
        if (user.stage.stageProgress.clearedStage != stage) beginStage();
        if (isShown && !notice.isNoticeShowing) (closed, shown) = (shown, default);
        if (!isStanding) hide(notice);
        else if (isShown ? damage > damageThen * Math.Exp(shown.Gain / 2) : !notice.isNoticeShowing) show(notice, AdviceWords.newAdvisor().find());
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (bar is { } notice) hide(notice);
    }

    void beginStage()
    {
        (stage, deaths, standing, closed) = (user.stage.stageProgress.clearedStage, user.hero.deathCount, 0, default);
    }

    void show(ui.bottom.important_notice.Bhv notice, Advice advice)
    {
        if (advice.Kind == AdviceKind.none || (advice.Kind, advice.Id) == (closed.Kind, closed.Id))
        {
            hide(notice);
            return;
        }
        (shown, damageThen) = (advice, damage);
        notice.text(AdviceWords.of(advice).Text).showNotice().updateUI();
    }

    void hide(ui.bottom.important_notice.Bhv notice)
    {
        if (isShown) notice.hideNotice();
        shown = default;
    }
}
