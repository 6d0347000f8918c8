namespace Assets.Framework.res;

/// <summary>A sheet of pictures that are picked by name, such as the shadows.</summary>
public sealed class MapSprDefine : NamedRes
{
    public SprMap? sprMap { get; private set; }

    public override bool load(string key)
    {
        var sheet = new SprMap("play/spr_map/" + key);
        sprMap = sheet.hasSprites ? sheet : null;
        return sprMap != null;
    }

    public override void release()
    {
        sprMap?.release();
        sprMap = null;
    }
}
