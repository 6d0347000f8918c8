using Ashbow;

try
{
    using var program = new GameProgram(Options.read(args));
    return program.run();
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
