using Ashbow;

DataFolder? folder = null;
try
{
    var options = Options.read(args);
    folder = new(options.Data);
    using var program = new GameProgram(options, folder.FullPath);
    return program.run();
}
catch (OptionException e)
{
    Console.Error.WriteLine($"ashbow: {e.Message}");
    return 2;
}
catch (Exception e) when (e is GraphicsException or AlreadyRunningException)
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
