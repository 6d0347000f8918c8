using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ashbow;

/// <summary>Speaks to whoever started the program.</summary>
static partial class Terminal
{
    const uint errorSign = 0x10;

    /// <summary>Nobody may be there to read it: the terminal was closed, or the disk with the log is full.</summary>
    public static void write(string line, bool isError = true)
    {
        try { (isError ? Console.Error : Console.Out).WriteLine(line); }
        catch (IOException) { }
    }

    /// <summary>Why there is no game. Whoever clicked on its icon sees no terminal and gets a message box of the system.</summary>
    public static void tell(string text)
    {
        write($"ashbow: {text}");
        // Nobody would close the box of a program that runs without a window of its own.
        if (Console.IsErrorRedirected && !Environment.GetCommandLineArgs().Intersect(["--headless", "--shot"]).Any()) showBox(text);
    }

    static void showBox(string text)
    {
        if (OperatingSystem.IsWindows())
        {
            _ = MessageBoxW(0, text, "Ashbow", errorSign);
            return;
        }
        string[][] programs = OperatingSystem.IsMacOS()
            ? [["osascript", "-e", "on run words", "-e", "display alert \"Ashbow\" message (item 1 of words) as critical", "-e", "end run", text]]
            : [["zenity", "--error", "--no-markup", "--title=Ashbow", $"--text={text}"], ["kdialog", "--title", "Ashbow", "--error", text], ["xmessage", "-center", text]];
        foreach (var program in programs)
            try
            {
                Process.Start(program[0], program[1..]).Dispose();
                return;
            }
            catch (Win32Exception) { }      // not every desktop has it
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint window, string text, string title, uint kind);
}
