using Assets.data.bridge;

namespace Tests.data.bridge;

public class CloudDataTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Platform platform = new();
    readonly CloudBridge cloud;
    readonly List<int> results = [];

    public CloudDataTests() => cloud = platform.signIn();

    public void Dispose() => world.Dispose();

    void keep(QueryResult result) => results.Add(result.code);

    [Fact]
    public void A_file_does_one_thing_at_a_time()
    {
        Assert.Equal((1, 501), (cloud.checkSave("a"), cloud.checkSave("a", [])));
        Assert.False(cloud.cancelAll("b"));
        Assert.Null(cloud.find("b"));
        platform.Holds = true;
        Assert.True(cloud.load("a", keep));
        Assert.Equal((103, 10011, 10011, 1), (cloud.checkSave("a"), cloud.checkLoad("b"), cloud.checkDelete("b"), cloud.checkSave("b")));
        Assert.False(cloud.delete("a", keep));
        Assert.True(cloud.cancelAll("a"));
        platform.release();
        Assert.Equal([103, 101], results);
        platform.signOut();
        Assert.Equal(702, cloud.checkSave("a"));
    }

    [Fact]
    public void The_date_of_the_copy_follows_the_platform()
    {
        var file = cloud.get("a");
        world.World.Clock.Local = () => new DateTime(2021, 3, 4, 5, 6, 7).Ticks;
        Assert.True(file.save([1, 2], keep));
        Assert.Equal(new DateTime(2020, 1, 2), file.lastModified);
        Assert.Equal(new(new(new DateTime(2021, 3, 4, 5, 6, 7).Ticks), "Saved game at 03/04/2021 05:06:07"), platform.Update);
        platform.Status = SavedGameStatus.internal_error;
        file.delete(keep);
        Assert.Equal(new DateTime(2020, 1, 2), file.lastModified);
        platform.Status = SavedGameStatus.success;
        file.delete(keep);
        Assert.Equal(default, file.lastModified);
        Assert.Equal([1, 11, 1], results);
    }

    [Theory]
    [InlineData(SavedGameStatus.timeout_error, 13)]
    [InlineData(SavedGameStatus.authentication_error, 12)]
    [InlineData(SavedGameStatus.bad_input_error, 501)]
    [InlineData((SavedGameStatus)77, -1)]
    public void The_platforms_answers_have_codes(SavedGameStatus status, int code)
    {
        platform.Status = status;
        cloud.load("a", keep);
        Assert.Equal([code], results);
    }

    /// <summary>The file could never be used again.</summary>
    [Fact]
    public void Without_saved_games_a_query_ends_all_the_same()
    {
        platform.HasSavedGames = false;
        Assert.False(cloud.save("a", [1], keep));
        Assert.Equal([0], results);
        Assert.True(cloud.get("a").isIdle);
    }
}
