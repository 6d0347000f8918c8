namespace Assets.Framework.res;

/// <summary>A picture that is loaded once, however many handles hold it.</summary>
public sealed class AssetEntry(string path)
{
    const int failed = 711877015;

    public int references { get; private set; }

    public Sprite? sprite => isLoaded ? picture : null;

    public bool isLoaded { get; private set; }

    /// <summary>Found, but not ready to be drawn.</summary>
    public bool isLoading => picture != null && !isLoaded;

    Sprite? picture;

    public void addReference() => references++;

    public void removeReference() => references--;

    public void startLoad()
    {
        if (picture != null) return;
        picture = World.Current.Resources.hold(path);
        if (picture == null) Log.fail(failed, false, 1);
        finishLoad();
    }

    /// <summary>Asked in each frame until the picture can be drawn.</summary>
    public void finishLoad() => isLoaded = picture != null && World.Current.Resources.PictureIsReady(picture);

    public void unload()
    {
        if (!isLoaded) return;
        World.Current.Resources.letGo(picture!);
        (picture, isLoaded) = (null, false);
    }
}
