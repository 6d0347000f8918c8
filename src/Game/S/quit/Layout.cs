namespace Assets.S.quit;

static class Layout
{
    [Template("scene/quit")]
    static Node build()
    {
        var ui = new ui.Bhv();
        return new("quit") { Children = [.. Theatre.build(), ui], Components = [new Bhv { UI = ui }] };
    }
}
