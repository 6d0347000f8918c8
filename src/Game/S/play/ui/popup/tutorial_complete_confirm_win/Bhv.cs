using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.tutorial_complete_confirm_win;

/// <summary>
/// Praises the player for a step of the tutorial. Whoever opens it says what it shows, then lets it
/// <see cref="arrange"/> itself around that. Hidden, it forgets all of it.
/// </summary>
public sealed class Bhv : TutorialWindow<Bhv>
{
    const int bravo = 40001, goOn = 10001, take = 10003;

    /// <summary>Felt with a sheet on it.</summary>
    public Widget Bg { get; }

    public Widget TitleWidget { get; }
    public Label TitleText { get; }
    public Label Desc { get; }

    public Node RewardGem { get; }
    public FormatLabel RewardGemValue { get; }
    public Node RewardGold { get; }
    public FormatLabel RewardGoldValue { get; }

    public Widget ConfirmWidget { get; }
    public override Button Confirm { get; }

    BigIntShortValue gems => field ??= RewardGemValue.amount("v");
    BigIntShortValue gold => field ??= RewardGoldValue.amount("v");

    Bhv()
    {
        const float width = 352, inner = width - 24;
        var ribbon = Style.ribbon((table, bravo, "Bravo!"), width / 2, -25, isLarge: true);
        TitleText = ribbon.find<Label>()!;
        var window = new Panel
        {
            FadeTime = Motion.CloseTime,
            Children =
            [
                new("Con")
                {
                    Children =
                    [
                        Bg = layer("mat", width, layer("grain_felt", width - 16), layer("panel", inner), layer("grain_paper", inner - 4), layer("light", inner - 4)),
                        TitleWidget = new()
                        {
                            Width = width, Height = 56,
                            Children = [ribbon, new Widget { Box = new(width / 2, 36, 0, 0), Children = [IconFx.cheer()] }, Style.icon("trophy", width / 2, 36, 44)],
                        },
                        Desc = new() { Width = inner - 48, Size = 15, LineSpacing = 4, Color = Ink.Dark, Align = TextAlign.Center, Pivot = new(0.5f, 1) },
                        RewardGem = reward("gem", out var gemValue),
                        RewardGold = reward("gold", out var goldValue),
                        ConfirmWidget = new() { Width = width, Height = 49, Children = [Confirm = Style.button(Card.moss, (table, goOn, "Continue"), new(76, 0, 200, 44), 16)] },
                    ],
                    Components = [new Animator(Motion.show)],
                },
            ],
        };
        Bg.add(new HitShape());
        (RewardGemValue, RewardGoldValue) = (gemValue, goldValue);
        window.add(this);
        reset();
        arrange();

        static Image layer(string piece, float width, params Node[] above) =>
            new() { Path = "kit/" + piece, Width = width, Tiled = piece.StartsWith("grain"), Children = above };

        static Node reward(string icon, out FormatLabel value)
        {
            var label = Style.title("{v}", 0, 0, 20);
            value = label.format();
            return Style.amount(Style.icon(icon, 0, 0, 30), label, 0, 0);
        }
    }

    [Template("play/ui/popup/TutorialCompleteConfirmWin")]
    static Node layout() => new Bhv();

    public Bhv titleText(int textId) => titleText(lookupText(textId));

    public Bhv titleText(string text) => write(TitleText, text);

    public Bhv desc(int textId) => desc(lookupText(textId));

    public Bhv desc(string text)
    {
        Desc.Active = true;
        return write(Desc, text);
    }

    public Bhv rewardGem(BigInt amount)
    {
        RewardGem.Active = true;
        gems.set(amount);
        RewardGemValue.updateUI();
        return this;
    }

    public Bhv rewardGold(BigInt amount)
    {
        RewardGold.Active = true;
        gold.set(amount);
        RewardGoldValue.updateUI();
        return this;
    }

    /// <summary>Stacks what is shown around the middle and makes the felt as high as all of it.</summary>
    public void arrange()
    {
        const int rewardHeight = 30, gap = 10;
        var height = Desc.Active ? (int)Desc.Height : 0;
        foreach (var reward in (ReadOnlySpan<Node>)[RewardGem, RewardGold])
            if (reward.Active) height += height >= 1 ? rewardHeight + gap : rewardHeight;

        var half = height / 2;
        float y = half;
        if (Desc.Active)
        {
            Desc.LocalPosition = new(0, y, 0);
            y -= (int)Desc.Height + gap;
        }
        foreach (var reward in (ReadOnlySpan<Node>)[RewardGem, RewardGold])
        {
            if (!reward.Active) continue;
            reward.LocalPosition = new(0, y - rewardHeight / 2, 0);
            y -= rewardHeight + gap;
        }
        var (title, confirm) = ((int)TitleWidget.Height, (int)ConfirmWidget.Height);
        TitleWidget.LocalPosition = new(0, half + title / 2 + 15, 0);
        ConfirmWidget.LocalPosition = new(0, -half - confirm / 2 - 10, 0);
        Bg.Height = height + title + confirm + 55;
        // The sheet keeps its distance from the felt's edge.
        foreach (var layer in Bg.Children.OfType<Widget>()) layer.Height = Bg.Height - (Bg.Width - layer.Width);
    }

    public override void updateUI() => confirmText(RewardGem.Active || RewardGold.Active ? take : goOn);

    protected override void onReset()
    {
        base.onReset();
        Desc.Active = RewardGem.Active = RewardGold.Active = false;
        titleText(bravo);
    }
}
