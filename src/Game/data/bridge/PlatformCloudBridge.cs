namespace Assets.data.bridge;

/// <summary>The saved games at a game platform.</summary>
sealed class PlatformCloudBridge(AuthBridge auth, IGamePlatform platform) : GameCloudBridge(auth)
{
    protected override CloudDataObj newFile() => new PlatformCloudDataObj(this, platform);
}

sealed class PlatformCloudDataObj(CloudBridge owner, IGamePlatform platform) : CloudDataObj(owner)
{
    protected override bool onInit() => true;

    protected override CloudDataSaveQuery newSaveQuery() => new PlatformCloudDataSaveQuery(platform);

    protected override CloudDataLoadQuery newLoadQuery() => new PlatformCloudDataLoadQuery(platform);

    protected override CloudDataDeleteQuery newDeleteQuery() => new PlatformCloudDataDeleteQuery(platform);
}

static class PlatformCloudQuery
{
    const int noClient = 9000005;

    public static int savedGameStatusToCode(SavedGameStatus status) => status switch
    {
        SavedGameStatus.success => ResultCode.Success,
        SavedGameStatus.timeout_error => BridgeCode.TimedOut,
        SavedGameStatus.internal_error => BridgeCode.ServiceError,
        SavedGameStatus.authentication_error => BridgeCode.NotAuthenticated,
        SavedGameStatus.bad_input_error => BridgeCode.BadInput,
        _ => BridgeCode.UnknownStatus,
    };

    /// <summary>Every query begins by opening its file; a failed opening is its end.</summary>
    public static bool open(this CloudDataQuery query, IGamePlatform platform, string filename, Action<ISavedGames, SavedGame> then)
    {
        if (platform.savedGames is not { } games) return query.fault(noClient);
        games.open(filename, (status, game) =>
        {
            if (!query.isRunning) return;
            if (status == SavedGameStatus.success) then(games, game!);
            else query.finish(savedGameStatusToCode(status));
        });
        return true;
    }
}

sealed class PlatformCloudDataSaveQuery(IGamePlatform platform) : CloudDataSaveQuery
{
    protected override bool perform()
    {
        Log.desc("opening cloud data for saving: " + file!.filename);
        return this.open(platform, file.filename, replace);
    }

    void replace(ISavedGames games, SavedGame game) => games.read(game, (status, old) =>
    {
        if (!isRunning) return;
        if (status != SavedGameStatus.success) finish(PlatformCloudQuery.savedGameStatusToCode(status));
        else if (old is { Length: > 0 } && !file!.liveOwner.mayReplace(old, data!)) finish(BridgeCode.ReplacementRefused);
        else write(games, game);
    });

    void write(ISavedGames games, SavedGame game)
    {
        file!.lastModified = game.LastModified;
        // The date as played time: of two versions the one written last has "played" longer and stays.
        var now = new DateTime(World.Current.Clock.Local());
        Log.desc("saving cloud data: " + file.filename);
        games.commit(game, new(new TimeSpan(now.Ticks), $"Saved game at {now}"), data!, onWritten);
    }

    void onWritten(SavedGameStatus status, SavedGame? game)
    {
        if (!isRunning) return;
        if (status == SavedGameStatus.success) file!.lastModified = game!.LastModified;
        finish(PlatformCloudQuery.savedGameStatusToCode(status));
    }
}

sealed class PlatformCloudDataLoadQuery(IGamePlatform platform) : CloudDataLoadQuery
{
    protected override bool perform()
    {
        Log.desc("opening cloud data for loading: " + file!.filename);
        return this.open(platform, file.filename, read);
    }

    void read(ISavedGames games, SavedGame game)
    {
        file!.lastModified = game.LastModified;
        Log.desc("loading cloud data: " + file.filename);
        games.read(game, onRead);
    }

    void onRead(SavedGameStatus status, byte[]? bytes)
    {
        if (!isRunning) return;
        var result = new QueryResult(this, PlatformCloudQuery.savedGameStatusToCode(status));
        if (result.isSuccess) putLoadedData(result, bytes);
        finish(result);
    }
}

sealed class PlatformCloudDataDeleteQuery(IGamePlatform platform) : CloudDataDeleteQuery
{
    protected override bool perform()
    {
        Log.desc("opening cloud data for deleting: " + file!.filename);
        return this.open(platform, file.filename, (games, game) =>
        {
            games.delete(game);
            succeed();
        });
    }
}
