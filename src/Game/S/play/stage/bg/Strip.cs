using Assets.Framework.res;

namespace Assets.S.play.stage.bg;

/// <summary>A picture that repeats itself sideways without end and glides from one step's place to the next.</summary>
public sealed class Strip : StageSprite
{
    readonly SceneryPart[] moving;
    float offset, before;
    int movedInStep = -1;

    /// <param name="moving">Its parts that move in their places.</param>
    public Strip(params SceneryPart[] moving)
    {
        this.moving = moving;
        foreach (var part in moving) addChild(part);
    }

    /// <summary>In stage units.</summary>
    public float Width => Sprite!.Size.X / Sprite.PixelsPerUnit * LocalScale.X;

    /// <summary>How much of it is seen, from its left end. What is narrower begins anew at its right end.</summary>
    public float Seen { get; set; }

    /// <summary>How far the picture is shifted to the left, in parts of its width.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            if (offset == value) return;
            if (World.Current.Time.Step is var step && movedInStep != step) (movedInStep, before) = (step, offset);
            offset = value;
        }
    }

    /// <summary>Draws the picture at its newest place until the next step.</summary>
    public void settle() => (movedInStep, before) = (World.Current.Time.Step, offset);

    protected override void draw(DrawList list, in Matrix3x2 place)
    {
        var shown = movedInStep == World.Current.Time.Step ? float.Lerp(before, offset, list.State.Mix) : offset;
        Values.MainTexSt.Z = shown - MathF.Floor(shown);
        foreach (var part in moving) (part.Layer, part.Order, part.Color, part.Shift, part.Seen) = (Layer, Order, Color, shown * Width, Seen);
        var times = MathF.Max(1, MathF.Ceiling(Seen / Width));
        Values.MainTexSt.X = times;
        var right = (times - 1) / 2 * Sprite!.Size.X / Sprite.PixelsPerUnit;
        base.draw(list, Matrix3x2.CreateScale(times, 1) * Matrix3x2.CreateTranslation(right, 0) * place);
    }
}
