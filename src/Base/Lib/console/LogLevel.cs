namespace Assets.Lib.console;

public enum LogLevel
{
    none = 0,
    desc = 1,
    warning = 2,
    error = 3,
    success = 4,
    fail = 5,
    system_warning = 6,
    critical_error = 7,
}
