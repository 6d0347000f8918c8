namespace Assets.S.play.stage;

/// <summary>
/// The part of the stage that the running mode fights on, in the camera's coordinates. While it is set the camera
/// can't leave it.
/// </summary>
public sealed class Battlefield(DirCamera camera)
{
    int currentHandle;
    int nextHandle = 1;

    public bool isActive { get; private set; }

    public float left { get; private set; }

    public float right { get; private set; }

    public float width => right - left;

    /// <summary>How far the view's left edge stands inside the field.</summary>
    public float cameraOffset => camera.position - left;

    /// <summary>Answers the handle that releases this setting.</summary>
    public int set(float left, float right)
    {
        (this.left, this.right, isActive) = (left, right, true);
        currentHandle = nextHandle;
        nextHandle = Math.Max(1, unchecked(nextHandle + 1));
        return currentHandle;
    }

    public int setAroundCamera(float leftOffset, float rightOffset) =>
        set(camera.position + leftOffset, camera.position + rightOffset);

    /// <summary>Ignored unless the handle belongs to the setting in force or is negative, which means any.</summary>
    public void release(int handle)
    {
        if (handle >= 0 && handle != currentHandle) return;
        (left, right, currentHandle, isActive) = (0, 0, 0, false);
    }

    public float toStage(float battlefieldX) => camera.origin + left + battlefieldX;

    public float toBattlefield(float stageX) => camera.toLocal(stageX) - left;

    public bool isOutside(Entity entity)
    {
        var x = toBattlefield(entity.x);
        return x < 0 || x > width;
    }
}
