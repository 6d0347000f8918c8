using Ashbow;

DataFolder? folder = null;
try
{
    var options = Options.read(args);
    try { folder = new(options.Data); }
    catch (AlreadyRunningException e)
    {
        Terminal.write($"ashbow: {e.Message}");
        if (options.Headless || options.Shot != null) return 1;
        options = options.beginWith("already_running");     // whoever clicked on an icon sees no terminal
    }
    using var program = new GameProgram(options, folder?.FullPath);
    program.run();
    return folder == null ? 1 : 0;
}
catch (OptionException e)
{
    Terminal.write($"ashbow: {e.Message}");
    return 2;
}
catch (GraphicsException e)
{
    Terminal.tell(e.Message);
    return 1;
}
catch (Exception e)
{
    var file = folder == null ? null : Breakdown.write(e, folder.FullPath);
    Terminal.tell(Breakdown.describe(e) + (file == null ? "" : $"\nDetails are in {file}"));
    return 1;
}
finally
{
    folder?.Dispose();
}
