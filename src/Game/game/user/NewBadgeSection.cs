using Assets.data.table;
using Assets.game.hero;

namespace Assets.game.user;

/// <summary>What was unlocked and not looked at yet.</summary>
public sealed class NewBadgeSection : GameSection
{
    public NewBadgeSection() => skinNewBadges = own(10001, new SkinNewBadges());

    public SkinNewBadges skinNewBadges { get; }
}

/// <summary>A badge for each skin that is earned.</summary>
public sealed class SkinNewBadges : GameSection
{
    readonly List<SkinNewBadge> badges = [];

    public SkinNewBadges()
    {
        foreach (var row in GameTableRegistry.Inst.d020.rows)
            if (row.tier == SkinSection.EarnedTier) badges.Add(own(row.id, new SkinNewBadge()));
    }

    public bool anyNew => badges.Exists(badge => badge.isUnseen);

    public SkinNewBadge? findBadge(int skinId) => badges.find(skinId, static (badge, skinId) => badge.getKey() == skinId);

    /// <summary>The player looked at the skin; false when that is nothing new.</summary>
    public bool markSeen(int skinId)
    {
        if (findBadge(skinId) is not { isFlagged: true } badge) return false;
        badge.setFlag(0);
        return true;
    }
}

public sealed class NewBadgeRecord : Data
{
    public NewBadgeRecord() => flag = declareInt(1);

    public Saved<int> flag { get; }
}

/// <summary>Stays with a skin until the player has looked at it. It shows as soon as the skin is unlocked.</summary>
public sealed class SkinNewBadge : GameSection
{
    readonly NewBadgeRecord record;
    SkinSection? skin;

    public SkinNewBadge()
    {
        record = createData<NewBadgeRecord>();
        record.flag.value = 1;
    }

    public bool isFlagged => record.flag.value > 0;

    public bool isUnseen => skin is { isLocked: false } && isFlagged;

    public void setFlag(int flag) => record.flag.value = flag;

    protected override void onStart()
    {
        base.onStart();
        skin = root.hero.skins.findSkin(getKey());
    }
}
