using Tmds.DBus.Protocol;
using Notification = Assets.game.core.Notification;

namespace Ashbow;

/// <summary>Through the service that Linux desktops have for it.</summary>
sealed class BusNotifications : DesktopNotifications
{
    const string service = "org.freedesktop.Notifications", place = "/org/freedesktop/Notifications";

    /// <summary>Kept open: some desktops take a program's messages away as soon as it has left.</summary>
    readonly DBusConnection bus;

    bool isThere;

    public BusNotifications(string address, Func<long> clock) : base(clock)
    {
        bus = new(address);
        _ = connect();
    }

    /// <summary>Known a moment after the start.</summary>
    public override bool isAvailable => isThere;

    public override void Dispose()
    {
        base.Dispose();
        bus.Dispose();
    }

    protected override void show(Notification message) => _ = send(message);

    async Task connect()
    {
        try
        {
            await bus.ConnectAsync();
            await bus.CallMethodAsync(question());
            isThere = true;
        }
        catch (Exception) { }       // a desktop without it; the settings then offer no reminders
    }

    async Task send(Notification message)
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
