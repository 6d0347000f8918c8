namespace Assets.game.stage;

/// <summary>
/// The gold dungeon. At the end of a run its wheel multiplies the gold that was saved.
/// </summary>
public sealed class RouletteDungeonSection : DungeonSection
{
    public const int Id = 900001;

    // Rows of the prizes with their weights, from the rarest to the smallest.
    static readonly (int Reward, int Weight)[] slots =
        [(901, 117), (801, 1053), (701, 1755), (601, 2925), (501, 2340), (401, 1755), (301, 1170), (201, 585)];

    readonly DungeonRewardRoll wheel;

    public RouletteDungeonSection() : base(Id, new(gemPrice: 10, freeMaximum: 1, bonusAllowance: 2, DungeonListSection.Recharge))
    {
        wheel = addComponent(201, new DungeonRewardRoll((_, amount) => RouletteSlot.label(amount)));
        foreach (var (reward, weight) in slots) wheel.addEntry(new RouletteSlot(reward, weight));
    }

    /// <summary>The hero's bonus was applied to the wheel.</summary>
    public event Action? slotsChanged;

    public override DungeonRewardRoll rewardComponent => wheel;

    /// <summary>Draws the prize of this run.</summary>
    public RouletteSlot? nextSlot() => (RouletteSlot?)wheel.drawNext();

    public void refreshSlotScale()
    {
        var scale = root.hero.statsView.rewardCountFactor.secondary;
        var changed = false;
        foreach (var slot in wheel.getEntries()) changed |= ((RouletteSlot)slot).setScale(scale);
        if (changed)
        {
            wheel.refreshEntries();
            refreshDescription();
        }
        slotsChanged?.Invoke();
    }

    protected override void fillDescription()
    {
        if (wheel.getBestEntry() is { } best) setHighlightedValue("r", best.name);
    }

    protected override void onStart()
    {
        base.onStart();
        refreshSlotScale();
        root.hero.statsView.rewardCountFactor.changed += _ => refreshSlotScale();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        refreshSlotScale();
    }
}

/// <summary>A field of the wheel.</summary>
public sealed class RouletteSlot(int id, int weight) : RewardEntry(id, weight)
{
    long scale = 1;

    /// <summary>The gold is multiplied by so much.</summary>
    public override long amount => RateMath.mulCapped(rowAmount, scale);

    protected override string currentName => label(amount);

    public static string label(long amount) => "x" + amount;

    /// <summary>False when nothing changes.</summary>
    public bool setScale(long value)
    {
        if (value <= 0 || value == scale) return false;
        scale = value;
        return true;
    }

    public BigInt applyToGold(BigInt gold) => amount <= 0 ? 0 : gold * amount;
}

/// <summary>The soul dungeon, where monsters carry souls into the deep.</summary>
public sealed class BasementDungeonSection()
    : DungeonSection(Id, new(gemPrice: 50, freeMaximum: 1, bonusAllowance: 2, DungeonListSection.Recharge))
{
    public const int Id = 901001;

    protected override void onBuild()
    {
        base.onBuild();
        levelComponent.autoCamera = true;
    }
}

/// <summary>The tower, which can be climbed all day for gems.</summary>
public sealed class StagedDungeonSection()
    : DungeonSection(Id, new(gemPrice: 5, freeMaximum: 3, bonusAllowance: 999_999, DungeonListSection.Recharge))
{
    public const int Id = 902001;

    protected override void onBuild()
    {
        base.onBuild();
        levelComponent.autoCamera = true;
    }
}
