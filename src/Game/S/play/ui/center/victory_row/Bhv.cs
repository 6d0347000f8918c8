using Assets.Lib.text;

namespace Assets.S.play.ui.center.victory_row;

/// <summary>
/// Victories that follow each other without a break. Instead of a ribbon for each, one small sign below the stage's plaque
/// counts them and their gold, so that the road stays in sight.
/// </summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Stage seconds within which the next victory must come.</summary>
    const float pause = 8;

    /// <summary>The first ones still have their ribbons.</summary>
    const int ribbons = 2;

    const float top = 71;

    static readonly Clip comes = new Clip("comes", 0.3f).y([(0, 60), (0.2f, -3, Ease.Out), (0.3f, 0, Ease.InOut)]);

    static readonly Clip jumps = new Clip("jumps", 0.26f)
        .angle([(0, 0), (0.07f, -2, Ease.Out), (0.17f, 1, Ease.InOut), (0.26f, 0, Ease.InOut)])
        .scale([(0, 1), (0.07f, 1.09f, Ease.Out), (0.26f, 1, Ease.InOut)]);

    static readonly Clip goes = new Clip("goes", 0.3f, Ease.In).y(0, 60);

    readonly Animator motion;
    readonly FormatLabel countText, goldText;
    readonly LongValue countValue;
    readonly BigIntShortValue goldValue;
    double last = double.NegativeInfinity;
    long count;
    BigInt gold;

    internal Bhv()
    {
        Label victories, won;
        new Node("VictoryRow")
        {
            Children =
            [
                new Widget
                {
                    Box = new(400, top, 0, 0), Components = [motion = new(comes, jumps, goes)],
                    Children =
                    [
                        Style.tag(new(-94, 0, 188, 27),
                            Style.amount(Style.icon("trophy", 0, 0, 21), victories = Style.title("×{v}", 0, 0, 14, Color.hex("FFD979")), 20, 13, ArrangeAlign.left, 4),
                            Style.amount(Style.icon("gold", 0, 0, 21), won = Style.title("+{v}", 0, 0, 14, Ink.Bone), 84, 13, ArrangeAlign.left, 4),
                            Hanging.thread(10, top), Hanging.thread(178, top)),
                    ],
                },
            ],
        }.add(this);
        (countText, goldText) = (victories.format(), won.format());
        (countValue, goldValue) = (countText.number("v"), goldText.amount("v"));
    }

    /// <summary>False for a victory that stands alone and deserves a ribbon.</summary>
    public bool add(BigInt amount)
    {
        var now = World.Current.Time.Total;
        if (now - last > pause / PlayBhv.passingSpeed) (count, gold) = (0, 0);
        last = now;
        gold += amount;
        if (++count <= ribbons) return false;
        countValue.set(count);
        goldValue.set(gold);
        countText.updateUI();
        goldText.updateUI();
        motion.play(show() ? comes.Name : jumps.Name);
        return true;
    }

    protected override void onFrame(float dt)
    {
        if (motion is { StateName: "goes", NormalizedTime: >= 1 }) hide();
        else if (motion.StateName != goes.Name && World.Current.Time.Total - last > pause / PlayBhv.passingSpeed) motion.play(goes.Name);
    }
}
