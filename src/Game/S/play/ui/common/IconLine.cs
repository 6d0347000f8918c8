namespace Assets.S.play.ui.common;

/// <summary>Puts the icons that apply side by side, the first on the origin of their group, and hides the others.</summary>
static class IconLine
{
    public static void arrange(float pitch, params ReadOnlySpan<(Node Icon, bool IsShown)> icons)
    {
        var count = 0;
        foreach (var (icon, isShown) in icons)
        {
            icon.Active = isShown;
            if (isShown) icon.LocalPosition = new(pitch * count++, 0, 0);
        }
    }
}
