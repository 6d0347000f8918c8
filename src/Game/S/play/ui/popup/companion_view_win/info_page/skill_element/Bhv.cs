using Assets.game.local;
using Assets.game.user.companion;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.companion_view_win.info_page.skill_element;

/// <summary>A skill of the companion, as high as its description.</summary>
public sealed class Bhv : UiBhv
{
    const int fromMinutes = 60_000, timeGap = 10, lowerMargin = 5;

    internal Bhv(CompanionSkill skill)
    {
        const float width = 470;
        var row = Style.slate(new(0, 0, width, 80),
            Style.title(skill.info.textRow?.name ?? "", 14, 15, 15, Ink.Bone, width: 230),
            new Widget
            {
                Box = new(width - 14, 15, 0, 0),
                Children =
                [
                    Cooltime = time("clock", out var cool),
                    CastingTime = time("cast", out var cast),
                ],
            },
            DescText = Style.paragraph("", new(14, 30, width - 28, 0), 14, Ink.Bone));
        row.Pivot = new(0.5f, 1);
        SkillObj = skill;
        CooltimeAIL = Cooltime.get<ArrangeIconLabel>()!;
        CooltimeText = cool;
        CastingTimeAIL = CastingTime.get<ArrangeIconLabel>()!;
        CastingTimeText = cast;
        row.add(this);
    }

    public CompanionSkill SkillObj { get; }

    public Label DescText { get; }
    public Node Cooltime { get; }
    public ArrangeIconLabel CooltimeAIL { get; }
    public Label CooltimeText { get; }

    /// <summary>Beside the cooldown, or in its place when there is none.</summary>
    public Node CastingTime { get; }

    public ArrangeIconLabel CastingTimeAIL { get; }
    public Label CastingTimeText { get; }

    Widget guiWidget => (Widget)Node;

    info_page.Bhv infoPage => field ??= Node.findAbove<info_page.Bhv>()!;

    DurationValue coolTime => field ??= duration(CooltimeText);
    DurationValue castingTime => field ??= duration(CastingTimeText);

    static Widget time(string icon, out Label text)
    {
        var group = Style.amount(Style.icon(icon, 0, 0, 21), text = Style.text("", 0, 0, 12, Ink.Bone), 0, 0, ArrangeAlign.right, 4);
        group.get<ArrangeIconLabel>()!.IconFirst = false;
        return group;
    }

    public override void updateUI()
    {
        var cooldown = SkillObj.coolTime.secondary;
        Cooltime.Active = cooldown > 0;
        if (cooldown > 0)
        {
            write(coolTime, cooldown);
            CooltimeAIL.updateUI();
        }
        var casting = SkillObj.castingTime.secondary;
        CastingTime.Active = casting > 0;
        if (casting > 0)
        {
            write(castingTime, casting);
            CastingTimeAIL.updateUI();
            CastingTime.X = cooldown > 0 ? -CooltimeAIL.Size - timeGap : 0;
        }
        DescText.Text = SkillObj.getCompanion().showsStatGains ? SkillObj.getPreviewDescription() : SkillObj.getDescription();
        fitHeight();
    }

    protected override void onFrame(float dt) => fitHeight();

    void fitHeight()
    {
        var height = DescText.Height - DescText.Y + lowerMargin;
        if (height == guiWidget.Height) return;
        guiWidget.Height = height;
        infoPage.skills.onElementUpdateSize();
    }

    static DurationValue duration(Label label)
    {
        var value = label.time();
        LocalDurationFormat.withUnits(value.format);
        return value;
    }

    static void write(DurationValue value, long ms) => value.set(ms, ms >= fromMinutes ? DurationStyle.Hms : DurationStyle.Seconds);
}
