using Assets.G.ui.system;
using Assets.Lib.text;

namespace Assets.S.play.ui.top.dungeon_stage;

/// <summary>The floor of the dungeon, the waves on it, and the way out.</summary>
public sealed class Bhv : UiBhv
{
    readonly TextFormatter waveText = new("{c} / {m}");
    readonly IntValue waveCurrent, waveAll;
    readonly LongValue run, runs;
    TextFormatter? floorText, stageText;
    LongValue? floor, stage;
    Action? exitCallback;

    internal Bhv()
    {
        var sign = Plaque.sign(76, out var count);
        count.add(new FormatLabel { UseTable = true, TableName = "ui.play", TextID = 201 });
        var panel = Plaque.layout(Card.vermilion, "exit", out var title, out var desc, out var bar, out var exit, sign);
        (Title, Desc, ProgressBar, Exit, Iteration) = (title, desc, bar, exit, count.format());
        (run, runs) = (Iteration.number("c"), Iteration.number("m"));
        waveCurrent = new(new FormatterCore(waveText, "c"));
        waveAll = new(new FormatterCore(waveText, "m"));
        panel.add(this);
    }

    public Label Title { get; }

    public Label Desc { get; }

    public Button Exit { get; }

    public Image ProgressBar { get; }

    /// <summary>Only for several runs in a row.</summary>
    public FormatLabel Iteration { get; }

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
            SystemUIMgr.Inst.yesOrNo.hideOnYes(true).hideOnNo(true).onlyWhile(() => isShown).title("ui.play", 501)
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
