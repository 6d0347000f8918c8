using Assets.Framework.res;

namespace Assets.S.play.ui.common.act;

/// <summary>One of the stage's effects, for a view. The player may have switched those of hits off.</summary>
public sealed class ActEffect : Node
{
    readonly StageSprite picture = new();
    readonly FramePlayer frames = new();

    public ActEffect() => addChild(picture);

    /// <param name="size">For effects that the stage scales to their target.</param>
    public void play(string name, float size = 1)
    {
        frames.reset();
        if (NamedResCache<FxSprDefine>.get(name) is not { sheets: [var sheet, ..] } effect) return;
        frames.setFrames(sheet.sprites);
        frames.interval = effect.interval;
        frames.setLoop(effect.loop);
        (picture.LocalScale, picture.LocalPosition) = (effect.size, new(effect.offset, 0));
        (LocalScale, Active) = (new(size), true);
        advance(0);
    }

    public void advance(float dt)
    {
        if (!Active) return;
        frames.update(dt);
        picture.Sprite = frames.currentSprite;
        if (frames.isFinished) Active = false;
    }
}
