using Assets.Lib.text;

namespace Assets.S.play.ui.common.animated_label_pool;

/// <summary>Short messages that rise over something on the stage, such as the hero's bow. Amounts of attack power are thousandths.</summary>
public sealed class Bhv : UiBhv
{
    const int levelUp = 100011, improved = 100021, evolved = 100031, influenceUp = 100041, attackUp = 100001;

    static readonly Color improveColor = new(0, 1, 0), evolveColor = new(0.78f, 0.58f, 1), levelColor = new(0, 1, 1), influenceColor = new(1, 0.92f, 0.016f);

    /// <summary>What the messages follow. Without it they stay where the layout has put them.</summary>
    public Node? target { get; set; }

    public Camera? gameCamera { get; set; }

    public AnimatedLabelPool ALP => field ??= get<AnimatedLabelPool>()!;

    public Bhv addUIPlay(int textId, Color color)
    {
        ALP.add(text(textId), color);
        return this;
    }

    /// <summary>Begins a message with places to fill.</summary>
    public AnimatedLabelPool fmBeginUIPlay(int textId) => ALP.fmBegin(text(textId));

    public void addAPUp(BigInt amount, Color color) => addAttack(ShortNumberFormat.formatShort(amount / BigIntConst.Thousand), color);

    /// <summary>The amount is in tenths of a percent.</summary>
    public void addAPPUp(BigInt amount, Color color) => addAttack($"{amount / 10}%", color);

    public void addBowImproved(BigInt amount) => addUIPlay(improved, improveColor).addAPUp(amount, improveColor);

    public void addBowEvolved(BigInt amount) => addUIPlay(evolved, evolveColor).addAPUp(amount, evolveColor);

    public void addLevelUp(BigInt amount) => addUIPlay(levelUp, levelColor).addAPUp(amount, levelColor);

    public void addInfluenceLevelUp() => addUIPlay(influenceUp, influenceColor);

    protected override void onFrame(float dt)
    {
        if (target == null || gameCamera == null) return;
        var place = gameCamera.toCanvas(target.WorldPosition);
        Node.LocalPosition = new(Node.Parent!.toLocal(place), 0);
    }

    void addAttack(string amount, Color color) => fmBeginUIPlay(attackUp).fmAssignFree("v", amount).fmAdd(color);

    static string text(int id) => TextTableHook.Inst.lookup("ui.play", id) ?? "";
}
