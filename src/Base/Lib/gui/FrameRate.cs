using Assets.Lib.text;

namespace Assets.Lib.gui;

/// <summary>Counts frames and shows at the place "v" of a label how many the last second had.</summary>
public sealed class FrameRate
{
    readonly FormatLabel label;
    readonly IntValue shown;
    int frames;
    float seconds;

    public FrameRate(FormatLabel label)
    {
        this.label = label;
        shown = new(new FormatLabelCore(label, "v"));
        show(0);
    }

    public void frame(float dt)
    {
        seconds += dt;
        if (seconds > 1)
        {
            show(frames);
            (frames, seconds) = (1, 0);
        }
        else frames++;
    }

    void show(int count)
    {
        shown.set(count);
        label.updateUI();
    }
}
