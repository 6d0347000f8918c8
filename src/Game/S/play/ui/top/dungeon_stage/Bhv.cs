using Assets.G.ui.system;
using Assets.Lib.text;

namespace Assets.S.play.ui.top.dungeon_stage;

/// <summary>The floor of the dungeon, the waves on it, and the way out.</summary>
public sealed class Bhv : UiBhv
{
    readonly TextFormatter waveText = new("{c} / {m}");
    readonly IntValue waveCurrent, waveAll, run, runs;
    TextFormatter? floorText, stageText;
    LongValue? floor, stage;
    Action? exitCallback;

    public Bhv(FormatLabel iteration)
    {
        Iteration = iteration;
        run = new(new FormatLabelCore(iteration, "c"));
        runs = new(new FormatLabelCore(iteration, "m"));
        waveCurrent = new(new FormatterCore(waveText, "c"));
        waveAll = new(new FormatterCore(waveText, "m"));
    }

    public required Label Title { get; init; }

    public required Label Desc { get; init; }

    public required Button Exit { get; init; }

    public required Image ProgressBar { get; init; }

    /// <summary>Only for several runs in a row.</summary>
    public FormatLabel Iteration { get; }

    internal static Bhv layout()
    {
        var sign = Plaque.sign(76, out var run);
        run.add(new FormatLabel { UseTable = true, TableName = "ui.play", TextID = 201 });
        var panel = Plaque.layout(Card.vermilion, "exit", out var title, out var desc, out var bar, out var exit, sign);
        return panel.add(new Bhv(run.format()) { Title = title, Desc = desc, Exit = exit, ProgressBar = bar });
    }

    public Bhv title(string text)
    {
        Title.Text = text;
        return this;
    }

    public Bhv desc(string text)
    {
        Desc.Text = text;
        return this;
    }

    public Bhv progress(float part)
    {
        ProgressBar.Fill = part;
        return this;
    }

    public Bhv basementFloorIdx(long number) => titled(ref floorText, ref floor, 30001, number);

    public Bhv stageIdx(long number) => titled(ref stageText, ref stage, 30002, number);

    public Bhv waveCount(int current, int count)
    {
        waveCurrent.set(current);
        waveAll.set(count);
        return desc(waveText.build()).progress(Plaque.part(current, count));
    }

    public Bhv iteration(int current, int count)
    {
        showIteration(true);
        run.set(current);
        runs.set(count);
        Iteration.updateUI();
        return this;
    }

    /// <summary>Replaces what the way out does, until the panel is hidden.</summary>
    public Bhv onExitClicked(Action? action)
    {
        exitCallback = action;
        return this;
    }

    protected override void onCreate()
    {
        showIteration(false);
        Exit.onClick(leave);
    }

    protected override void onReset()
    {
        title("").desc("").onExitClicked(null);
        showIteration(false);
    }

    void leave()
    {
        if (exitCallback != null) exitCallback();
        else
            SystemUIMgr.Inst.yesOrNo.hideOnYes(true).hideOnNo(true).title("ui.play", 501)
                .onYes(static () => PlayBhv.StageBhv.Director.startProgressMode()).show();
    }

    void showIteration(bool isShown) => Iteration.Node.Parent!.Active = isShown;

    Bhv titled(ref TextFormatter? text, ref LongValue? value, int textId, long number)
    {
        text ??= new(TextTableHook.Inst.lookup("ui.dungeon", textId) ?? "{v}");
        (value ??= new(new FormatterCore(text, "v"))).set(number);
        return title(text.build());
    }
}
