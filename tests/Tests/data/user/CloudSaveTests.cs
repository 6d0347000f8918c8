using Assets.data.bridge;
using Assets.data.user;
using Assets.Lib.jobs;

namespace Tests.data.user;

public class CloudSaveTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Platform platform = new();
    readonly CloudBridge cloud;
    readonly List<int> results = [];

    public CloudSaveTests()
    {
        cloud = platform.signIn();
        platform.Holds = true;
    }

    public void Dispose() => world.Dispose();

    void keep(QueryResult result) => results.Add(result.code);

    [Fact]
    public void A_game_goes_into_the_cloud_and_comes_back()
    {
        var user = new TestUser();
        Assert.False(user.saveCloud(cloud, keep));
        Assert.False(user.saveCloud(null, keep));
        user.startNew();
        user.hero.saved.level.value = 8;
        CloudQueryEvents.Inst.eventCloudSaved += (_, result) => results.Add(-result.code);
        Assert.True(user.saveCloud(cloud, keep));
        Assert.True(user.hasRunningRequests);
        Assert.False(user.saveCloud(cloud, keep));
        platform.release();
        Assert.Equal([10011, 501, 104, 1, -1], results);

        user = new();
        byte[]? data = null;
        Assert.True(user.loadCloud(cloud, result => data = result.Context.get<byte[]?>("data", null)));
        platform.release();
        Assert.Equal((8, LoadSource.cloud), (user.hero.saved.level.value, user.loadSource));
        Assert.Equal(platform.Saved, data);

        Assert.True(user.deleteCloud(cloud, keep));
        platform.release();
        Assert.False(user.hasRunningRequests);
    }

    [Theory]
    [InlineData(SavedGameStatus.success, null, 303)]
    [InlineData(SavedGameStatus.success, new byte[0], 304)]
    [InlineData(SavedGameStatus.success, new byte[] { 1, 2, 3 }, 313)]
    [InlineData(SavedGameStatus.timeout_error, null, 13)]
    public void A_bad_answer_leaves_the_game_as_it_was(SavedGameStatus status, byte[]? data, int expected)
    {
        (platform.Status, platform.Saved) = (status, data);
        var user = new TestUser();
        Assert.True(user.loadCloud(cloud, keep));
        platform.release();
        Assert.Equal([expected], results);
        Assert.True(user.isNotLoaded);
    }

    [Fact]
    public void An_answer_after_the_cancelling_changes_nothing()
    {
        var user = new TestUser();
        user.loadCloud(cloud, keep);
        user.cloudLoadSlot.cancel();
        platform.release();
        Assert.Equal([101], results);
    }

    [Fact]
    public void Data_that_was_tampered_with_stays_out_of_the_cloud()
    {
        var user = new TestUser();
        user.hero.saved.level.value = 6;
        Assert.Throws<CheckFailedException>(user.verifyDefaults);
        user.startNew();
        Assert.False(user.saveCloud(cloud, keep));
        Assert.Equal([307], results);
        Assert.Equal(1, user.save(7));
    }

    [Fact]
    public void A_save_task_waits_until_the_cloud_is_free()
    {
        var user = new TestUser();
        user.startNew();
        user.deleteCloud(cloud, null);
        var worker = new Worker();
        var task = user.newCloudSaveTask(cloud);
        worker.startJob(task);
        worker.update(0.015f);
        Assert.Equal(0, task.attempts);
        platform.release();
        worker.update(0.015f);
        Assert.Equal((1, -1), (task.attempts, task.resultCode));
        platform.Status = SavedGameStatus.authentication_error;
        platform.release();
        Assert.Equal((12, true), (task.resultCode, task.isDone));
    }
}
