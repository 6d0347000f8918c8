using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbow;

/// <summary>
/// Hears what Raylib reports about the machine. Without a display or with too old a driver Raylib goes on
/// without a window and crashes, so the report itself must end the program.
/// </summary>
static unsafe class DriverLog
{
    const string noWindow = "The game can't open a window: it needs a display and a graphics driver with OpenGL 3.3.";

    /// <summary>Codes of the window library: no such interface, version or format, no display.</summary>
    static readonly string[] fatal = ["Error: 65542", "Error: 65543", "Error: 65545", "Error: 65550", "Failed to initialize"];

    /// <summary>Drivers that have no graphics card to work with.</summary>
    static readonly string[] withoutCard = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render"];

    static readonly WorldValue<bool> drawsByProcessor = new();

    /// <summary>Known once the window is open.</summary>
    public static bool DrawsByProcessor => drawsByProcessor.Value;

    public static void listen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Info);
        Raylib.SetTraceLogCallback(&hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void hear(int level, sbyte* format, sbyte* values)
    {
        var text = Logging.GetLogMessage((nint)format, (nint)values);
        if (!Raylib.IsWindowReady() && text.StartsWith("GLFW", StringComparison.Ordinal) && fatal.Any(text.Contains))
        {
            Terminal.tell($"{noWindow} ({text})");
            Environment.Exit(1);
        }
        if (text.Contains("Renderer:")) drawsByProcessor.Value = withoutCard.Any(text.Contains);
        // Warnings are about what goes on without, such as sound on a machine that has none.
        if (level >= (int)TraceLogLevel.Error) Terminal.write($"error: {text}");
    }
}
