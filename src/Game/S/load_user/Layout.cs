namespace Assets.S.load_user;

static class Layout
{
    [Template("scene/load_user")]
    static Node build()
    {
        var ui = new ui.Bhv();
        return new("load_user") { Children = [.. Theatre.build(), ui], Components = [new Bhv { UI = ui }] };
    }
}
