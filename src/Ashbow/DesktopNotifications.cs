using Assets.game.core;
using Tmds.DBus.Protocol;
using Notification = Assets.game.core.Notification;

namespace Ashbow;

/// <summary>
/// Shows the game's messages as those of other programs are shown, through the service that Linux desktops have for
/// it. Who minimises the game stops its loop, so a timer of its own looks after them.
/// </summary>
sealed class DesktopNotifications : INotificationService, IDisposable
{
    const string service = "org.freedesktop.Notifications", place = "/org/freedesktop/Notifications";

    static readonly TimeSpan interval = TimeSpan.FromSeconds(5);

    readonly Lock gate = new();
    readonly Dictionary<int, Notification> waiting = [];
    readonly Func<long> clock;
    readonly Timer timer;

    /// <summary>Kept open: some desktops take a program's messages away as soon as it has left.</summary>
    readonly DBusConnection bus;

    DesktopNotifications(string address, Func<long> clock)
    {
        this.clock = clock;
        bus = new(address);
        timer = new(_ => showDue());
        _ = connect();
    }

    public Action? clicked { get; set; }

    public bool enabled { get; set; } = true;

    /// <summary>Known a moment after the start.</summary>
    public bool isAvailable { get; private set; }

    /// <summary>None where the desktop has no such service.</summary>
    public static DesktopNotifications? create(Func<long> clock) =>
        OperatingSystem.IsLinux() && DBusAddress.Session is { } address ? new(address, clock) : null;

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
            if (waiting.Remove(id) && waiting.Count == 0) timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    public void Dispose()
    {
        timer.Dispose();
        bus.Dispose();
    }

    async Task connect()
    {
        try
        {
            await bus.ConnectAsync();
            await bus.CallMethodAsync(question());
            isAvailable = true;
        }
        catch (Exception) { }       // a desktop without it; the settings then offer no reminders
    }

    /// <summary>By the clock and not by a delay, which would stand still while the machine sleeps.</summary>
    void showDue()
    {
        List<Notification> due;
        lock (gate)
        {
            due = [.. waiting.Values.Where(message => message.Time <= clock())];
            foreach (var message in due) waiting.Remove(message.Id);
        }
        if (enabled) foreach (var message in due) _ = show(message);
    }

    async Task show(Notification message)
    {
        try { await bus.CallMethodAsync(request(message)); }
        catch (Exception) { }       // the desktop has ended its service
    }

    MessageBuffer question()
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(service, place, service, "GetServerInformation");
        return writer.CreateMessage();
    }

    MessageBuffer request(Notification message)
    {
        const int usualTime = -1;
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(service, place, service, "Notify", "susssasa{sv}i");
        writer.WriteString("Ashbow");
        writer.WriteUInt32(0);                          // in the place of no other
        writer.WriteString("applications-games");       // a picture that every desktop has
        writer.WriteString(message.Title);
        writer.WriteString(message.Text);
        writer.WriteArray(Array.Empty<string>());       // buttons
        writer.WriteDictionary(new Dictionary<string, VariantValue>());
        writer.WriteInt32(usualTime);
        return writer.CreateMessage();
    }
}
