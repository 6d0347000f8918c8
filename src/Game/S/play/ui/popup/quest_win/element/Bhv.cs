using Assets.data.ads;
using Assets.data.table;
using Assets.game.quest;
using Assets.G.dynamic_asset;
using Assets.Lib.sound;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.quest_win.element;

/// <summary>A quest and what it pays.</summary>
public sealed class Bhv : UiBhv
{
    const int claimSound = 101101;

    /// <summary>How much the icon makes way for the level below it.</summary>
    const float iconRise = 10;

    public required Quest QuestObj { get; init; }

    public required Label Desc { get; init; }
    public required UI2DSpriteBhv ModelIcon { get; init; }
    public required FormatLabel Level { get; init; }
    public required Node Reward { get; init; }
    public required FormatLabel RewardValue { get; init; }

    // One of these says how the quest stands.
    public required Node Progress { get; init; }
    public required Button Claim { get; init; }
    public required Button ShowAds { get; init; }
    public required Node Pending { get; init; }
    public required Node Completed { get; init; }

    public required Image ProgressBar { get; init; }
    public required Label ProgressValue { get; init; }

    QuestWin questWin => field ??= Node.findAbove<QuestWin>()!;

    IntValue reward => field ??= new(new FormatLabelCore(RewardValue, "v"), "N0");
    IntValue level => field ??= new(new FormatLabelCore(Level, "c"));
    IntValue mostLevel => field ??= new(new FormatLabelCore(Level, "m"));

    internal static Bhv layout(Quest quest)
    {
        const float left = 92, width = 302, state = 162, stateWidth = width - state - 8;
        Image icon, bar;
        Label level, desc, gems, progressValue, watchText;
        Node reward, progress, pending, completed;
        Button claim, watch;
        var card = Style.row(new(0, 0, width, 102),
            Style.plate("", new(8, 9, 76, 82), out icon, 0.64f),
            level = Style.text(("ui.quest", 10102, "Level {c} / {m}"), 46, 80, 10, Ink.Bone, TextAlign.Center, 72),
            Style.slate(new(left, 9, width - left - 8, 44)),
            desc = Style.paragraph("", new(left + 8, 12, width - left - 24, 38), 12, Ink.Bone),
            reward = Style.amount(Style.icon("gem", 0, 0, 26), gems = Style.title("{v}", 0, 0, 16), left + 2, 74, ArrangeAlign.left),
            progress = new()
            {
                Children = [Style.gauge("moss", new(state, 65, stateWidth, 18), out bar), progressValue = Style.title("", state + stateWidth / 2, 74, 11, Ink.Bone, TextAlign.Center, stateWidth - 8)],
            },
            claim = Style.button(Card.saffron, ("ui.quest", 10001, "Claim"), new(state, 58, stateWidth, 32), 14),
            watch = Style.price(Cost.advert, "", new(state, 58, stateWidth, 32), out watchText, 14),
            pending = Style.amount(Style.icon("clock", 0, 0, 24), Style.text(("ui.quest", 10101, "Soon again"), 0, 0, 12, Ink.Soft), state + stateWidth / 2, 74),
            completed = Style.amount(Style.piece("tick", new(-14, -13, 28, 26)), Style.title(("ui.quest", 20001, "All done"), 0, 0, 14, Ink.Good), left + (width - left) / 2, 74));
        card.Name = quest.row.row!.name;
        watchText.format().showTable("ui.quest", 10002);
        desc.Pivot = new(0, 0.5f);
        progressValue.Outline = new(Ink.Edge);
        return card.add(new Bhv
        {
            QuestObj = quest, Desc = desc, ModelIcon = icon.add(new UI2DSpriteBhv { Asset = quest.icon }), Level = level.format(),
            Reward = reward, RewardValue = gems.format(), Progress = progress, Claim = claim, ShowAds = watch, Pending = pending, Completed = completed,
            ProgressBar = bar, ProgressValue = progressValue,
        });
    }

    public override void updateUI()
    {
        Desc.Text = QuestObj.description;
        showLevel();
        var isComplete = QuestObj.isComplete;
        var canClaim = !isComplete && isClaimable(QuestObj.claimState);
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

    /// <summary>A reward for an advert is offered also while there is none; a tap says why.</summary>
    static bool isClaimable(int state) => state is ResultCode.Success or AdsCode.Failed or AdsCode.NotLoaded or AdsCode.Showing;

    void showLevel()
    {
        var hasLevels = QuestObj.stepCount > 0;
        Level.Node.Active = hasLevels;
        ModelIcon.Comp.Y = hasLevels ? iconRise : 0;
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
            PlayBhv.Inst?.NoticeCtrl.showResultOf(result);
            return;
        }
        questWin.conAni.play("levelUp");
        SoundManager.Inst.playFx(claimSound);
        Node.findAbove<PlayPopup>()?.StatusBar.GainGem.play(result.Context.get(ResNames.rewardGem, 0));
        updateUI();
    }
}
