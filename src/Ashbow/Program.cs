using Ashbow;

DataFolder? folder = null;
try
{
    var options = Options.read(args);
    try { folder = new(options.Data); }
    catch (AlreadyRunningException e)
    {
        Console.Error.WriteLine($"ashbow: {e.Message}");
        if (options.Headless || options.Shot != null) return 1;
        options = options.beginWith("already_running");     // whoever clicked on an icon sees no terminal
    }
    using var program = new GameProgram(options, folder?.FullPath);
    program.run();
    return folder == null ? 1 : 0;
}
catch (OptionException e)
{
    Console.Error.WriteLine($"ashbow: {e.Message}");
    return 2;
}
catch (GraphicsException e)
{
    Console.Error.WriteLine($"ashbow: {e.Message}");
    return 1;
}
catch (Exception e)
{
    Console.Error.WriteLine($"ashbow: {Breakdown.describe(e)}");
    if (folder != null && Breakdown.write(e, folder.FullPath) is { } file) Console.Error.WriteLine($"ashbow: Details are in {file}");
    return 1;
}
finally
{
    folder?.Dispose();
}
