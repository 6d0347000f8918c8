namespace Engine;

/// <summary>Short news that rise from an object: each line stays for its time, then fades; newer ones push older ones up.</summary>
public sealed class FloatingText : Component, IFrame, IDisable
{
    const float fadeTime = 0.5f, riseSpeed = 90, size = 14;

    readonly List<Line> lines = [];

    public override Phase Phase => Phase.Widget;

    public void add(string text, Color color, float stay)
    {
        var label = Node.addChild(new Label { Text = text, Color = color, Size = size, Style = FontStyle.Heavy });
        lines.Add(new(label) { Left = stay + fadeTime });
    }

    public void frame(float dt)
    {
        float place = 0;
        for (var i = lines.Count - 1; i >= 0; i--)
        {
            var line = lines[i];
            line.Left -= dt;
            if (line.Left <= 0)
            {
                line.Label.destroy();
                lines.RemoveAt(i);
                continue;
            }
            line.Label.Alpha = Math.Min(1, line.Left / fadeTime);
            line.Label.Y = Math.Max(line.Label.Y, Math.Min(place, line.Label.Y + riseSpeed * dt));
            place += line.Label.Height;
        }
    }

    /// <summary>What was news when the object went out of sight isn't when it returns.</summary>
    public void disable()
    {
        foreach (var line in lines) line.Label.destroy();
        lines.Clear();
    }

    sealed class Line(Label label)
    {
        public readonly Label Label = label;

        /// <summary>Seconds.</summary>
        public float Left;
    }
}
