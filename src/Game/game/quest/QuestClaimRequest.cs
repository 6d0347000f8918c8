using Assets.data.ads;
using Assets.data.table;
using Assets.game.user;

namespace Assets.game.quest;

/// <summary>Pays the reward of a quest's step, after an advert if the quest wants one. The result tells the gems.</summary>
public sealed class QuestClaimRequest : CheckedQuery
{
    const int stepFailed = 10020001;

    public int check(Quest quest) =>
        quest.isComplete ? RefusalCode.Complete
        : !quest.isGoalReached ? RefusalCode.WrongState
        : quest.needsAd ? AdsCode.of(RewardAdsCtrl.status)
        : ResultCode.Success;

    public bool query(Quest quest, ResultCallback? callback)
    {
        if (!start(callback, check(quest))) return false;
        if (!quest.needsAd) return grant(quest);
        var shown = AdsCode.of(RewardAdsCtrl.show(watched =>
        {
            if (watched) grant(quest);
            else finish(AdsCode.NotWatched);
        }));
        return shown == ResultCode.Success || failCode(shown);
    }

    bool grant(Quest quest)
    {
        var gems = quest.reward;
        if (quest.stepCount > 0 && !quest.setStep(quest.step + 1, false)) return fault(stepFailed);
        quest.root.wallet.addGems(gems);
        quest.afterClaim();
        return finish(successResult().put(ResNames.rewardGem, gems));
    }
}
