using Assets.data.bridge;
using Assets.data.user;
using Assets.game.core;

namespace Tests.data.user;

public class CloudSaveTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Cloud cloud = new();
    readonly List<int> results = [];

    public void Dispose() => world.Dispose();

    void keep(QueryResult result) => results.Add(result.code);

    [Fact]
    public void A_game_goes_into_the_cloud_and_comes_back()
    {
        var user = new TestUser();
        Assert.False(user.saveCloud(cloud, keep));
        Assert.False(user.saveCloud(null, keep));
        user.startNew();
        user.hero.saved.level = 8;
        CloudQueryEvents.Inst.eventCloudSaved += (_, result) => results.Add(-result.code);
        Assert.True(user.saveCloud(cloud, keep));
        Assert.True(user.hasRunningRequests);
        Assert.False(user.saveCloud(cloud, keep));
        cloud.answer(1);
        Assert.Equal([10011, 501, 104, 1, -1], results);

        user = new();
        byte[]? data = null;
        Assert.True(user.loadCloud(cloud, result => data = result.Context.get<byte[]?>("data", null)));
        cloud.answer(1, cloud.Saved);
        Assert.Equal((8, LoadSource.cloud), (user.hero.saved.level, user.loadSource));
        Assert.Equal(cloud.Saved, data);

        Assert.True(user.deleteCloud(cloud, keep));
        cloud.answer(1);
        Assert.False(user.hasRunningRequests);
    }

    [Theory]
    [InlineData(1, null, 303)]
    [InlineData(1, new byte[0], 304)]
    [InlineData(1, new byte[] { 1, 2, 3 }, 313)]
    [InlineData(13, null, 13)]
    public void A_bad_answer_leaves_the_game_as_it_was(int code, byte[]? data, int expected)
    {
        var user = new TestUser();
        Assert.True(user.loadCloud(cloud, keep));
        cloud.answer(code, data);
        Assert.Equal([expected], results);
        Assert.True(user.isNotLoaded);
    }

    [Fact]
    public void An_answer_after_the_cancelling_changes_nothing()
    {
        var user = new TestUser();
        user.loadCloud(cloud, keep);
        user.cloudLoadSlot.cancel();
        cloud.answer(1, []);
        Assert.Equal([101], results);
    }

    [Fact]
    public void Data_that_was_tampered_with_stays_out_of_the_cloud()
    {
        var user = new TestUser();
        user.hero.saved.level = 6;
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
        cloud.answer(1);
        worker.update(0.015f);
        Assert.Equal((1, -1), (task.attempts, task.resultCode));
        cloud.answer(12);
        Assert.Equal((12, true), (task.resultCode, task.isDone));
    }

    /// <summary>Answers when the test says so.</summary>
    sealed class Cloud : ICloudBridge
    {
        ResultCallback? waiting;

        public byte[]? Saved { get; private set; }

        public int checkSave(string filename) => 1;
        public int checkLoad(string filename) => 1;
        public int checkDelete(string filename) => 1;

        public bool save(string filename, byte[] data, ResultCallback callback)
        {
            Saved = data;
            return load(filename, callback);
        }

        public bool load(string filename, ResultCallback callback)
        {
            waiting = callback;
            return true;
        }

        public bool delete(string filename, ResultCallback callback) => load(filename, callback);

        public void cancelSave(string filename) { }
        public void cancelLoad(string filename) { }
        public void cancelDelete(string filename) { }

        public void answer(int code, byte[]? data = null) =>
            waiting!(new QueryResult(new CloudDeleteQuery(), code).put("data", data));
    }
}
