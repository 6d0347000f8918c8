using Ashbow;

try
{
    var options = Options.read(args);
    using var folder = new DataFolder(options.Data);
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
