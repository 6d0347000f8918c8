using Assets.data.ads;
using Assets.data.table;
using Assets.game.quest;
using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.quest_win.element;

/// <summary>A quest and what it pays.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Over the neighbours.</summary>
    const int scrapsDepth = 30;

    readonly FxSpriteAnimationPool scraps;

    internal Bhv(Quest quest)
    {
        const float left = 92, width = 302, state = 162, stateWidth = width - state - 8;
        var card = Style.row(new(0, 0, width, 102),
            Style.piece("plate", new(8, 9, 76, 82), (ModelIcon = picture(quest)).Node),
            Level = Style.text(("ui.quest", 10102, "Lv {c} / {m}"), 46, 80, 10, Ink.Bone, TextAlign.Center, 72).format(),
            Style.slate(new(left, 9, width - left - 8, 44)),
            Desc = Style.paragraph("", new(left + 8, 12, width - left - 24, 38), 12, Ink.Bone),
            Reward = Style.amount(Style.icon("gem", 0, 0, 26), (RewardValue = Style.title("{v}", 0, 0, 16).format()).Label, left + 2, 74, ArrangeAlign.left),
            Progress = new()
            {
                Children =
                [
                    Style.gauge("moss", new(state, 65, stateWidth, 18), out var bar),
                    ProgressValue = Style.title("", state + stateWidth / 2, 74, 11, Ink.Bone, TextAlign.Center, stateWidth - 8),
                ],
            },
            Claim = Style.button(Card.saffron, ("ui.quest", 10001, "Take it"), new(state, 58, stateWidth, 32), 14),
            ShowAds = Style.price(Cost.advert, "", new(state, 58, stateWidth, 32), out var watchText, 14),
            Pending = Style.amount(Style.icon("clock", 0, 0, 24), Style.text(("ui.quest", 10101, "Soon again"), 0, 0, 12, Ink.Soft), state + stateWidth / 2, 74),
            Completed = Style.amount(Style.piece("tick", new(-14, -13, 28, 26)), Style.title(("ui.quest", 20001, "All done"), 0, 0, 14, Ink.Good), left + (width - left) / 2, 74),
            IconFx.layer("gift", new(-29, -25, 150, 150), out scraps, scrapsDepth));
        card.Name = quest.row.boundRow.name;
        watchText.format().showTable("ui.quest", 10002);
        Desc.Pivot = new(0, 0.5f);
        ProgressValue.Outline = new(Ink.Edge);
        (QuestObj, ProgressBar) = (quest, bar);
        card.add(this);
    }

    public Quest QuestObj { get; }

    public Label Desc { get; }
    public UI2DSpriteBhv ModelIcon { get; }
    public FormatLabel Level { get; }
    public Node Reward { get; }
    public FormatLabel RewardValue { get; }

    // One of these says how the quest stands.
    public Node Progress { get; }
    public Button Claim { get; }
    public Button ShowAds { get; }
    public Node Pending { get; }
    public Node Completed { get; }

    public Image ProgressBar { get; }
    public Label ProgressValue { get; }

    QuestWin questWin => field ??= Node.findAbove<QuestWin>()!;

    LongValue reward => field ??= RewardValue.number("v", "N0");
    LongValue level => field ??= Level.number("c");
    LongValue mostLevel => field ??= Level.number("m");

    public override void updateUI()
    {
        showLevel();
        var isComplete = QuestObj.isComplete;
        var canClaim = !isComplete && isClaimable(QuestObj.claimState);
        Desc.Text = QuestObj.description;
        Completed.Active = isComplete;
        Reward.Active = !isComplete;
        Claim.Node.Active = canClaim && !QuestObj.needsAd;
        ShowAds.Node.Active = canClaim && QuestObj.needsAd;
        Pending.Active = !isComplete && !canClaim && QuestObj.isWaiting;
        Progress.Active = !isComplete && !canClaim && !QuestObj.isWaiting;
        if (!isComplete)
        {
            reward.set(QuestObj.reward);
            RewardValue.updateUI();
        }
        if (!Progress.Active) return;
        ProgressBar.Fill = QuestObj.progressRatio;
        ProgressValue.Text = QuestObj.progressText;
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Claim.onClick(onClaimClicked);
        ShowAds.onClick(onClaimClicked);
    }

    /// <summary>In the upper part of its plate where a level stands below. Companions and bosses are seen themselves.</summary>
    static UI2DSpriteBhv picture(Quest quest)
    {
        const float middle = 38, size = 49;
        if (quest is CompanionReincarnationQuest { Companion: { } companion })
        {
            var portrait = Portrait.standing(new(8, 6, 60, 60));
            portrait.Asset = companion.info.icon;
            return portrait;
        }
        return Style.icon("", middle, quest.stepCount > 0 ? 31 : 41, size)
            .add(new UI2DSpriteBhv { Asset = quest is BossKillQuest ? new(ResNames.bossSymbol) : quest.icon });
    }

    /// <summary>A reward for an advert is offered also while there is none; a tap says why.</summary>
    static bool isClaimable(int state) => state is ResultCode.Success or AdsCode.Failed or AdsCode.NotLoaded or AdsCode.Showing;

    void showLevel()
    {
        var hasLevels = QuestObj.stepCount > 0;
        Level.Node.Active = hasLevels;
        if (!hasLevels) return;
        level.set(QuestObj.step);
        mostLevel.set(QuestObj.stepCount);
        Level.updateUI();
    }

    void onClaimClicked() => QuestObj.claim(onClaimResult);

    void onClaimResult(QueryResult result)
    {
        if (result.code != ResultCode.Success)
        {
            PlayBhv.Notices?.showResultOf(result);
            return;
        }
        questWin.conAni.play("levelUp");
        scraps.play();
        SoundManager.Inst.playFx(SoundId.Quest);
        Node.findAbove<PlayPopup>()?.StatusBar.GainGem.play(result.Context.get(ResNames.rewardGem, 0));
        updateUI();
    }
}
