using Assets.Framework.ui;
using Assets.Lib.jobs;

namespace Tests.Framework.ui;

public class BhvTests
{
    sealed class Page(List<string> heard) : Bhv
    {
        public bool allowed = true;
        public int updates;

        protected override bool canShow => allowed;

        public override void updateUI()
        {
            updates++;
            heard.Add("update");
        }

        protected override void onCreate() => heard.Add("create");

        protected override void onShown() => heard.Add("shown");

        protected override void onHidden() => heard.Add("hidden");

        protected override void onReset() => heard.Add("reset");
    }

    [Fact]
    public void Showing_refreshes_and_hiding_stops_the_jobs()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        var page = new Page(heard).onShow(() => heard.Add("eventShow")).onHide(() => heard.Add("eventHide"));
        world.load(new Node { Children = [new Node { Active = false, Components = [page] }] });

        page.hide();
        Assert.True(page.isCtrlStateIdle);
        page.allowed = false;
        Assert.False(page.show());
        Assert.True(page.isCtrlStateIdle);
        page.allowed = true;
        Assert.True(page.show());
        Assert.False(page.show());
        Assert.Equal(["create", "eventShow", "shown", "update"], heard);

        var job = new Job();
        page.worker.startJob(job);
        heard.Clear();
        Assert.True(page.reshow());
        Assert.Equal(["eventHide", "hidden", "reset", "eventShow", "shown", "update"], heard);
        Assert.True(page.worker.isEmpty);
    }

    [Fact]
    public void A_hidden_parent_keeps_the_page_waiting()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        var page = new Page(heard);
        Node parent;
        world.load(new Node { Children = [parent = new() { Active = false, Children = [new Node { Active = false, Components = [page] }] }] });
        Assert.True(page.show());
        Assert.False(page.isShown);
        Assert.Empty(heard);
        parent.Active = true;
        Assert.True(page.isShown);
        parent.Active = false;
        Assert.Equal(["create", "shown", "update", "hidden", "reset"], heard);

        page.visible(false);
        parent.Active = true;
        Assert.False(page.isShown);
        page.visible(true);
        Assert.True(page.isShown);
    }

    [Theory]
    [InlineData(true, 0.5f, 3)]
    [InlineData(true, 0, 70)]
    [InlineData(false, 0.5f, 0)]
    public void It_refreshes_itself_in_real_time(bool enable, float interval, int updates)
    {
        using var world = new TestWorld();
        var page = new Page([]);
        world.load(new Node { Components = [page.updateUIOnUpdate(enable, interval)] });
        page.updates = 0;
        world.step(70);
        Assert.Equal(updates, page.updates);
    }
}
