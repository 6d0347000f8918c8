using Assets.Lib.console;

namespace Assets.Lib.core;

/// <summary>
/// Writes lines for developers into the console's log; without one they are dropped. A numbered message takes its
/// text from the log tables, followed by the values. With merge, a repeated one only counts up its line.
/// </summary>
public static class Log
{
    static LogList? list => Ctrl.Inst.console;

    public static void desc(string text) => list?.desc(text);

    public static void desc(int id, bool merge, params object?[]? values) => list?.desc(id, merge, values);

    public static void warning(string text) => list?.warning(text);

    public static void warning(int id, bool merge, params object?[]? values) => list?.warning(id, merge, values);

    public static void error(string text) => list?.error(text);

    public static void error(int id, bool merge, params object?[]? values) => list?.error(id, merge, values);

    /// <summary>Keeps the calls that led here in a line of its own.</summary>
    public static void criticalError(string text) => list?.criticalError(text);

    public static void criticalError(int id, bool merge, params object?[]? values) => list?.criticalError(id, merge, values);

    public static void success(string text) => list?.success(text);

    public static void success(int id, bool merge, params object?[]? values) => list?.success(id, merge, values);

    public static void fail(string text) => list?.fail(text);

    public static void fail(int id, bool merge, params object?[]? values) => list?.fail(id, merge, values);
}
