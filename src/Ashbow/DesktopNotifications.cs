using Assets.game.core;

namespace Ashbow;

/// <summary>
/// Shows the game's messages as those of other programs are shown. Who minimises the game stops its loop, so a timer of
/// its own looks after them.
/// </summary>
abstract class DesktopNotifications : INotificationService, IDisposable
{
    static readonly TimeSpan interval = TimeSpan.FromSeconds(5);

    readonly Lock gate = new();
    readonly Dictionary<int, Notification> waiting = [];
    readonly Func<long> clock;
    readonly Timer timer;

    protected DesktopNotifications(Func<long> clock)
    {
        this.clock = clock;
        timer = new(_ => showDue());
    }

    public Action? clicked { get; set; }

    public bool enabled { get; set; } = true;

    public abstract bool isAvailable { get; }

    /// <summary>None where the system has no small way to do it.</summary>
    public static DesktopNotifications? create(Func<long> clock) =>
        OperatingSystem.IsWindows() ? new TrayNotifications(clock)
        : OperatingSystem.IsLinux() && Tmds.DBus.Protocol.DBusAddress.Session is { } address ? new BusNotifications(address, clock)
        : null;

    public void schedule(long time, string title, string text, int id)
    {
        lock (gate)
        {
            waiting[id] = new(time, title, text, id);
            timer.Change(interval, interval);
        }
    }

    public void cancel(int id)
    {
        lock (gate)
        {
            forget(id);
            hide();
        }
    }

    public virtual void Dispose() => timer.Dispose();

    /// <summary>On the timer's thread, where nobody would catch an exception.</summary>
    protected abstract void show(Notification message);

    /// <summary>The player is back, and what he was shown has done its work.</summary>
    protected virtual void hide() { }

    /// <summary>By the clock and not by a delay, which would stand still while the machine sleeps.</summary>
    void showDue()
    {
        lock (gate)
            foreach (var message in waiting.Values.Where(message => message.Time <= clock()).ToList())
            {
                forget(message.Id);
                if (enabled) show(message);
            }
    }

    void forget(int id)
    {
        if (waiting.Remove(id) && waiting.Count == 0) timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }
}
