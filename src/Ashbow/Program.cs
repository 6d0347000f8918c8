using Ashbow;

Options? options = null;
DataFolder? folder = null;
try
{
    options = Options.read(args);
    folder = new(options.Data);
    using var program = new GameProgram(options, folder.FullPath);
    return program.run();
}
catch (OptionException e)
{
    Console.Error.WriteLine($"ashbow: {e.Message}");
    return 2;
}
catch (AlreadyRunningException e)
{
    Console.Error.WriteLine($"ashbow: {e.Message}");
    if (options is { Headless: false, Shot: null })
    {
        // Nothing of it is kept, so it needs no folder.
        using var program = new GameProgram(options.beginWith("already_running"), null);
        program.run();
    }
    return 1;
}
catch (GraphicsException e)
{
    Console.Error.WriteLine($"ashbow: {e.Message}");
    return 1;
}
catch (Exception e)
{
    Console.Error.WriteLine($"ashbow: {Breakdown.describe(e)}");
    if (Breakdown.write(e, folder!.FullPath) is { } file) Console.Error.WriteLine($"ashbow: Details are in {file}");
    return 1;
}
finally
{
    folder?.Dispose();
}
