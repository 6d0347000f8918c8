namespace Ashbow;

/// <summary>Takes pictures at exact moments of the game's time, however long the machine needs for them.</summary>
sealed class ShotRun(World world, GameWindow window, Options options, EndSignal signal)
{
    const double framesPerSecond = 60;

    public void run()
    {
        var seconds = options.Seconds ?? 1;
        if (options.Every is not { } every)
        {
            advance(seconds);
            save(options.Shot!);
            return;
        }
        var last = (int)Math.Floor(seconds / every + 1e-9);
        for (var i = 0; i <= last && !world.IsEnding; i++)
        {
            if (i > 0) advance(every);
            save($"{options.Shot![..^4]}_{i:000}.png");
        }
    }

    /// <summary>Equal frames that end exactly at the asked moment.</summary>
    void advance(double seconds)
    {
        var frames = (int)Math.Ceiling(seconds * framesPerSecond);
        for (var i = 0; i < frames && !world.IsEnding; i++)
        {
            world.advance(seconds / frames);
            signal.heed(world);
        }
    }

    void save(string file)
    {
        var before = RuleState.of(world);
        window.save(file);
        if (RuleState.of(world).changeSince(before) is { } changed) world.Log.error($"Drawing has changed the rules' state: {changed}");
    }
}
