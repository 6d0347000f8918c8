namespace Tests.S.play.monkey;

public class MonkeyTests
{
    /// <summary>Longer games: <c>dotnet run -c Release --project bench -- monkey</c>.</summary>
    [Fact]
    public void Nothing_breaks_whatever_the_player_taps()
    {
        using var content = PackedContent.beside();
        using var game = new MonkeyGame(content, MonkeyPlayer.veteran, 2, Path.Combine(Path.GetTempPath(), "ashbow-tests", Guid.NewGuid().ToString("N")));
        game.playRounds(3, 100);
        Assert.True(game.Faults.Count == 0, string.Join('\n', game.Faults));
        Assert.Empty(game.Missing);
        Assert.InRange(game.Seen.Count, 6, 100);
    }
}
