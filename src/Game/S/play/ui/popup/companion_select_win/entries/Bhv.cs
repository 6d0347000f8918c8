using Assets.Lib.text;

namespace Assets.S.play.ui.popup.companion_select_win.entries;

/// <summary>The places that can be filled, in the order of the choice.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>As many as there are companions.</summary>
    const int places = 4;

    const float pitch = 122;

    internal Bhv(float middle)
    {
        var root = new Node("Entries") { Children = [Progress = Style.title(("ui.companion", 2020001, "Chosen {c} / {m}"), middle, 117, 16, align: TextAlign.Center, width: 244).format()] };
        var elements = new element.Bhv[places];
        for (var i = 0; i < places; i++)
        {
            elements[i] = new element.Bhv(middle - pitch + i % 2 * pitch + 5, 138 + i / 2 * pitch, i + 1);
            root.addChild(elements[i].Node);
        }
        Elements = elements;
        root.add(this);
    }

    public element.Bhv[] Elements { get; }

    public FormatLabel Progress { get; }

    CompanionSelectWin window => field ??= Node.findAbove<CompanionSelectWin>()!;

    LongValue count => field ??= Progress.number("c");
    LongValue mostCount => field ??= Progress.number("m");

    public override void updateUI()
    {
        count.set(window.Selectings.Count);
        mostCount.set(window.SelectingMaxCount);
        Progress.updateUI();
        for (var i = 0; i < Elements.Length; i++)
        {
            if (i < window.SelectingMaxCount) Elements[i].activeMode(i < window.Selectings.Count ? window.Selectings[i] : null);
            else Elements[i].inactiveMode();
        }
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);
}
