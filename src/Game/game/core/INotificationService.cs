namespace Assets.game.core;

/// <summary>Messages that the player's system shows later, while he looks at something else.</summary>
public interface INotificationService
{
    /// <summary>Somebody shows them. Where nobody does, the game offers none.</summary>
    bool isAvailable { get; }

    /// <summary>The player opened the game with one of them.</summary>
    Action? clicked { get; set; }

    bool enabled { get; set; }

    /// <summary>The time is the device's own, in ticks. One with the same id is replaced.</summary>
    void schedule(long time, string title, string text, int id);

    void cancel(int id);
}

/// <summary>Keeps the messages and shows none.</summary>
public sealed class SilentNotifications : INotificationService
{
    readonly SortedDictionary<int, Notification> waiting = [];

    public bool isAvailable => false;

    public Action? clicked { get; set; }

    public bool enabled { get; set; } = true;

    public IReadOnlyCollection<Notification> scheduled => waiting.Values;

    public void schedule(long time, string title, string text, int id) => waiting[id] = new(time, title, text, id);

    public void cancel(int id) => waiting.Remove(id);
}

public sealed record Notification(long Time, string Title, string Text, int Id);
