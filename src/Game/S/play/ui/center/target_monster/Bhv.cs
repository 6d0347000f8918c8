using Assets.data.table;
using Assets.Lib.text;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.actor.unit.monster.spell;
using Assets.S.play.ui.common.target_monster;

namespace Assets.S.play.ui.center.target_monster;

/// <summary>Card of the monster that the hero aims at: who it is, how long it will last, and what it is up to.</summary>
public sealed partial class Bhv : TargetMonsterBhv
{
    /// <summary>Parts of the bar a second.</summary>
    const float healFillSpeed = 3, damagedSpeed = 1, deadSpeed = 5;

    /// <summary>A bar that is so near its goal jumps there.</summary>
    const float nearEnough = 0.03f;

    const int dazedText = 2501, stunnedText = 2502;

    /// <summary>Seconds.</summary>
    const float alarmTime = 3;

    static readonly Color alarmColor = Color.hex("FF8A70");

    static readonly Color titleDefaultColor = Ink.Bone, titleChampionColor = Color.hex("FFD979"),
        titleBossColor = Color.hex("FFB98A"), titleSoulColor = Color.hex("D3C2F8");

    readonly BigIntMilliValue hp, hpMax;
    readonly LongValue shield;
    readonly MilliValue seconds;
    Dictionary<int, string>? spellNames;
    string? dazedCaption, stunnedCaption;
    float damagedDrainSpeed = damagedSpeed;

    /// <summary>Its bars move only while it is active.</summary>
    public Node HP { get; }

    public Node Shield { get; }

    public Node Casting { get; }

    public FormatLabel TitleText { get; }

    public Node TitleBossIcon { get; }

    public Node TitleSoulIcon { get; }

    public FormatLabel HPValue { get; }

    public Image HPSlot { get; }

    public Image HPGauge { get; }

    /// <summary>Follows a wound slowly.</summary>
    public Image HPDamaged { get; }

    /// <summary>Runs ahead of a heal.</summary>
    public Image HPHealed { get; }

    public Label ShieldValue { get; }

    public FormatLabel CastingLabel { get; }

    public Node CastingSpellBar { get; }

    public Image CastingSpellGauge { get; }

    public Node CastingStatusBar { get; }

    public Image CastingStatusGauge { get; }

    public Bhv titleLevelName(long level, string? name)
    {
        TitleText.changeTable("ui.play", 1001);
        TitleText.assignFree("l", level.ToString());
        TitleText.assignFree("n", name);
        TitleText.updateUI();
        return this;
    }

    public Bhv changeHP(BigIntGauge hitPoints, bool immediate)
    {
        hpMax.set(hitPoints.maximum);
        if (immediate) hp.invalidate();
        // Whoever stands has at least one point.
        var points = hitPoints.current;
        hp.set(points < BigIntConst.Thousand && !points.isZero ? BigIntConst.Thousand : points);
        HPValue.updateUI();

        var ratio = hitPoints.ratio();
        if (immediate) HPHealed.Fill = HPDamaged.Fill = HPGauge.Fill = ratio;
        else
        {
            HPHealed.Fill = ratio;
            if (HPGauge.Fill >= ratio) HPGauge.Fill = ratio;
            HPDamaged.Fill = Math.Max(HPDamaged.Fill, HPHealed.Fill);
        }
        damagedDrainSpeed = hitPoints.current.isZero ? deadSpeed : damagedSpeed;
        return this;
    }

    public Bhv changeDF(BoundedGauge shieldGauge)
    {
        var points = shieldGauge.getCur();
        Shield.Active = points > 0;
        if (Shield.Active) shield.set(points);
        fitBar(Shield.Active ? barBesideShield : wholeBar);
        return this;
    }

    public override void updateUI()
    {
        if (target == null) return;
        changeHP(target.hitPoints, immediate: false);
        changeDF(target.shieldGauge);
        updateCasting(target);
    }

    protected override void onCreate()
    {
        buildSpellNames();
        this.updateUIOnUpdate(true);
    }

    protected override void onFrame(float dt)
    {
        if (target != null && HP.Active)
        {
            moveBars(dt);
            if (target.isDead && HPDamaged.Fill == HPGauge.Fill) hide();
        }
        base.onFrame(dt);
    }

    protected override void onTargetChanged(MonsterObj? monster)
    {
        if (monster == null)
        {
            HPHealed.Fill = HPDamaged.Fill = HPGauge.Fill = 1;
            return;
        }
        titleLevelName(monster.level, monster.data?.textRow?.name);
        TitleBossIcon.Active = monster.isBoss || monster.isFinalBoss;
        TitleSoulIcon.Active = monster.hasSoulDrop;
        TitleText.Label.Color = monster.hasSoulDrop ? titleSoulColor
            : TitleBossIcon.Active ? titleBossColor
            : monster.isChampion || monster.isElite ? titleChampionColor
            : titleDefaultColor;
        changeHP(monster.hitPoints, immediate: true);
    }

    protected override void onStateChanged(TargetState state)
    {
        if (state == TargetState.idle) changeHP(target!.hitPoints, immediate: true);
    }

    protected override void onReset()
    {
        base.onReset();
        TitleText.Label.Color = titleSoulColor;
        TitleBossIcon.Active = TitleSoulIcon.Active = false;
        HPDamaged.Fill = HPGauge.Fill = 1;
        damagedDrainSpeed = damagedSpeed;
    }

    void moveBars(float dt)
    {
        var healed = HPHealed.Fill;
        var gap = healed - HPGauge.Fill;
        HPGauge.Fill = gap <= nearEnough ? healed : Math.Min(healed, HPGauge.Fill + dt * healFillSpeed);
        HPDamaged.Fill = HPDamaged.Fill - healed <= nearEnough ? healed : HPDamaged.Fill - dt * damagedDrainSpeed;
    }

    void updateCasting(MonsterObj monster)
    {
        if (monster.daze.active) showStatus(monster.daze, dazedCaption ??= caption(dazedText));
        else if (monster.stun.active) showStatus(monster.stun, stunnedCaption ??= caption(stunnedText));
        else if (monster.spells.castingSpell is { } spell)
        {
            showCasting(buildSpellNames().GetValueOrDefault(spell.id, ""), spell.castRemaining, isSpell: true);
            CastingSpellGauge.Fill = spell.castProgress;
            warn(MonsterSpells.nameColor(spell.id) == MonsterSpells.Dangerous && spell.castRemaining < alarmTime ? spell.castRemaining : 0);
        }
        else Casting.Active = false;
    }

    /// <summary>The last seconds before a gloom ball are red and beat.</summary>
    void warn(float secondsLeft)
    {
        var beat = secondsLeft % 1;
        CastingLabel.Label.Color = secondsLeft > 0 ? alarmColor : Ink.Bone;
        CastingLabel.Label.LocalScale = new(1 + 0.16f * beat * beat);
    }

    void showStatus(MonsterTimedCondition condition, string name)
    {
        showCasting(name, condition.remaining, isSpell: false);
        warn(0);
        CastingStatusGauge.Fill = condition.progress;
    }

    void showCasting(string name, float secondsLeft, bool isSpell)
    {
        Casting.Active = true;
        CastingSpellBar.Active = isSpell;
        CastingStatusBar.Active = !isSpell;
        CastingLabel.assignFree("t", name);
        // The tenth that is running counts.
        seconds.set((long)(secondsLeft * 1000) + 99);
        CastingLabel.updateUI();
    }

    /// <summary>With the colour that tells what a spell is for.</summary>
    Dictionary<int, string> buildSpellNames()
    {
        if (spellNames != null) return spellNames;
        var tables = GameTableRegistry.Inst;
        spellNames = [];
        foreach (var row in tables.d100.rows)
        {
            var name = tables.textRegistry.t150.findById(row.id)?.name ?? "";
            spellNames.Add(row.id, MonsterSpells.nameColor(row.id) is { } color ? $"[{color}]{name}[-]" : name);
        }
        return spellNames;
    }

    static string caption(int textId) => TextTableHook.Inst.lookup("ui.play", textId) ?? "";
}
