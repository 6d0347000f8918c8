using Assets.game.hero;

namespace Assets.game.user;

public sealed class ReincarnationRecord : Data
{
    public ReincarnationRecord()
    {
        pendingSouls = declareBigInt(1);
        reincarnationCount = declareLong(101);
        jumpStage = declareLong(10001, first: 1);
    }

    public Saved<BigInt> pendingSouls { get; }
    public Saved<long> reincarnationCount { get; }
    public Saved<long> jumpStage { get; }
}

/// <summary>Souls that this life gathers for the next, how often the hero began anew, and where he will begin.</summary>
public sealed class ReincarnationSection : GameSection
{
    /// <summary>Stages to clear before a new life.</summary>
    public const long FirstStage = 100;

    readonly ReincarnationRecord record;
    readonly ReincarnateRequest request = new();
    SkillKind1701? startGoldSkill;
    RelicSection? keepArcheryRelic;

    public ReincarnationSection() => record = createData<ReincarnationRecord>();

    /// <summary>With the new stage.</summary>
    public event Action<long>? eventJumpStageChanged;

    public event Callback? eventReincarnated;

    public BigInt pendingSouls => record.pendingSouls.value;

    public long reincarnationCount => record.reincarnationCount.value;

    /// <summary>Where the player wants to begin the next life.</summary>
    public long jumpStage => record.jumpStage.value;

    public long maxJumpStage =>
        Math.Min(root.hero.statsView.jumpStageLimit.secondary, root.stage.stageProgress.restartStageLimit);

    /// <summary>Where the next life would begin.</summary>
    public long effectiveJumpStage => Math.Max(1, Math.Min(jumpStage, maxJumpStage));

    public bool isTooEarly => root.stage.stageProgress.clearedStage < FirstStage;

    /// <summary>A relic keeps what was learnt about shooting.</summary>
    public bool keepsArchery => keepArcheryRelic is { isOwned: true };

    /// <summary>1 when the hero may begin anew, otherwise why not.</summary>
    public int reincarnateCheck => request.check(this);

    public bool canReincarnate => reincarnateCheck == ResultCode.Success;

    public bool reincarnate(ResultCallback? callback) =>
        request.run(this, record, startGoldSkill, keepsArchery, callback);

    public void addPendingSouls(BigInt amount) => record.pendingSouls.value += amount;

    /// <summary>False when nothing changes or there is no such stage.</summary>
    public bool setJumpStage(long stage)
    {
        if (stage <= 0 || stage == jumpStage) return false;
        record.jumpStage.value = stage;
        eventJumpStageChanged?.Invoke(stage);
        return true;
    }

    internal void afterReincarnation()
    {
        root.hero.statsView.refresh();
        root.hero.statsView.recomputeArrowTotals();
        eventReincarnated?.Invoke();
    }

    protected override void onStart()
    {
        base.onStart();
        startGoldSkill = root.hero.skills.find(1701) as SkillKind1701;
        keepArcheryRelic = root.hero.relics.find(3001);
    }
}
