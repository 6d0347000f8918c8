using Assets.Lib.text;

namespace Assets.Lib.gui;

/// <summary>
/// Lets short messages rise from one spot: each grows in, makes room for the next and fades. A new one takes a
/// free label, or that of the oldest message.
/// </summary>
public sealed class AnimatedLabelPool : Component, IAwake, IFrame, IDisable
{
    readonly List<Entry> entries = [];
    float lifetime;
    int order;
    TextFormatter? template;

    public override Phase Phase => Phase.Widget;

    public required IReadOnlyList<Label> Labels { get; init; }

    /// <summary>Between two labels, in units.</summary>
    public float Interval { get; init; }

    /// <summary>From the age in seconds to the least height.</summary>
    public Curve OffsetCurve { get; init; } = [(0, 0), (3, 40)];

    public Curve AlphaCurve { get; init; } = [(1, 1), (3, 0)];

    public Curve ScaleCurve { get; init; } = [(0, 0), (0.25f, 1)];

    public void awake()
    {
        foreach (var label in Labels) entries.Add(new(label));
        foreach (var entry in entries) entry.release();
        lifetime = Math.Max(OffsetCurve.End, Math.Max(AlphaCurve.End, ScaleCurve.End));
    }

    public void add(string text, Color color)
    {
        if (lifetime <= 0) return;
        var entry = free();
        entry.age = 0;
        entry.order = order--;
        entry.label.Active = true;
        entry.label.Text = text;
        entry.label.Color = color;
        sort();
        arrange();
    }

    /// <summary>Begins a message with places to fill.</summary>
    public AnimatedLabelPool fmBegin(string text)
    {
        template = new(text);
        return this;
    }

    public AnimatedLabelPool fmAssignFree(string key, string value)
    {
        template?.setFree(key, value);
        return this;
    }

    public AnimatedLabelPool fmAdd(Color color)
    {
        if (template != null) add(template.build(), color);
        return this;
    }

    public AnimatedLabelPool fmReset()
    {
        template = null;
        return this;
    }

    public void frame(float dt)
    {
        order = 0;
        if (dt > 0)
            foreach (var entry in entries)
            {
                if (!entry.label.Active) continue;
                entry.age += dt;
                if (entry.age > lifetime) entry.release();
            }
        arrange();
    }

    public void disable()
    {
        foreach (var entry in entries) entry.release();
    }

    Entry free()
    {
        var oldest = entries[0];
        foreach (var entry in entries)
        {
            if (!entry.label.Active) return entry;
            if (entry.age >= oldest.age) oldest = entry;
        }
        return oldest;
    }

    /// <summary>The newest first. Few and nearly sorted, and equal ones must keep their order.</summary>
    void sort()
    {
        for (var i = 1; i < entries.Count; i++)
            for (var j = i; j > 0 && entries[j].rank < entries[j - 1].rank; j--)
                (entries[j], entries[j - 1]) = (entries[j - 1], entries[j]);
    }

    void arrange()
    {
        var floor = 0f;
        var isFirst = true;
        foreach (var entry in entries)
        {
            if (!entry.label.Active) continue;
            var scale = ScaleCurve.at(entry.age);
            var half = scale * entry.label.Size * 0.5f;
            if (!isFirst) floor += half;
            var y = Math.Max(floor, OffsetCurve.at(entry.age));
            entry.label.LocalScale = new(scale, scale);
            entry.label.Y = y;
            entry.label.Alpha = AlphaCurve.at(entry.age);
            isFirst = false;
            floor = Interval + y + half;
        }
    }

    sealed class Entry(Label label)
    {
        public readonly Label label = label;
        public float age;
        public int order;

        /// <summary>Whole milliseconds first, so that messages of one frame stand in the order of their arrival.</summary>
        public long rank => (long)(age * 1000) * 100 + order;

        public void release()
        {
            label.Active = false;
            (age, order) = (0, 0);
        }
    }
}
