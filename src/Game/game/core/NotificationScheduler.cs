using Assets.data.table;
using Assets.data.user;
using Assets.game.user;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.game.core;

/// <summary>
/// Tells the player of things that become ready while he looks at something else. The moments are worked out when the
/// game goes to the background or ends, and withdrawn when it is back.
/// </summary>
public sealed class NotificationScheduler : Singleton<NotificationScheduler>
{
    const int taxes = 201;
    const int enchanted = 301;
    const int gift = 401;

    /// <summary>Hours away, and the message about the gold that they bring.</summary>
    static readonly (int Hours, int Id)[] comebacks = [(6, 199), (24, 101), (72, 103), (168, 107)];

    static readonly WorldValue<INotificationService?> desktop = new();

    bool quitting;

    public NotificationScheduler()
    {
        service.clicked = () => SceneParams.openedFromNotification = true;
        cancelAll();
        Log.desc("notification ctrl inited");
    }

    /// <summary>What the program found on this machine, before the game begins.</summary>
    public static INotificationService? system
    {
        set => desktop.Value = value;
    }

    public INotificationService service { get; } = desktop.Value ?? new SilentNotifications();

    public void setNotificationsEnabled(bool on) => service.enabled = on;

    public void pause()
    {
        if (!quitting) scheduleAll(isAway: true);
    }

    /// <summary>The game plays on behind other windows.</summary>
    public void lookAway()
    {
        if (!quitting) scheduleAll(isAway: false);
    }

    public void resume() => cancelAll();

    /// <summary>The program ends by the player's wish. A pause on the way out changes nothing any more.</summary>
    public void prepareQuit()
    {
        quitting = true;
        scheduleAll(isAway: true);
    }

    void cancelAll()
    {
        foreach (var row in GameTableRegistry.Inst.d220.rows) service.cancel(row.id);
    }

    void scheduleAll(bool isAway)
    {
        cancelAll();
        if (ServerTimeHub.Inst.serverTime <= 0 || UserDataHolder.current is not { lifeState: LifeState.started } user) return;
        if (isAway) remindOfGold(user);     // nothing piles up while it plays
        remindOfTaxes(user);
        remindOfEnchant(user);
        remindOfGift(user);
        remindOfDungeons(user);
        remindOfCompanions(user);
    }

    void remindOfGold(GameUserData user)
    {
        if (user.stage.stageProgress.lastSeenValue <= 0) return;
        foreach (var (hours, id) in comebacks)
        {
            var away = TimeUnits.hourToMs(hours);
            var gold = user.stage.stageProgress.offlineGold.previewOfflineGold(Math.Min(away, game.stage.OfflineGold.offlineCapMs));
            if (BigInt.isPositive(gold)) schedule(TimeUnits.nowTicks + TimeUnits.msToTicks(away), id, ("v", ShortNumberFormat.formatShort(gold, "N0")));
        }
    }

    void remindOfTaxes(GameUserData user)
    {
        if (user.town.isTaxCounting && BigInt.isPositive(user.town.taxGold))
            schedule(user.town.taxEndTime, taxes, ("v", ShortNumberFormat.formatShort(user.town.taxGold, "N0")));
    }

    void remindOfEnchant(GameUserData user)
    {
        var slot = user.hero.arrows.enchanting.slot;
        if (slot is { currentArrow: { } arrow, currentEnchant: { } enchant })
            schedule(slot.endTime, enchanted, ("a", arrow.info.textRow?.name), ("v", enchant.info.textRow?.name));
    }

    void remindOfGift(GameUserData user)
    {
        if (user.attendance.active is { isWaiting: true } calendar) schedule(calendar.getWaitEnd(), gift);
    }

    /// <summary>Only of those that the player has asked for.</summary>
    void remindOfDungeons(GameUserData user)
    {
        foreach (var dungeon in user.stage.dungeonList.dungeons)
            if (dungeon.levelComponent.wantsNotification && dungeon.entryComponent.isRecharging)
                schedule(dungeon.entryComponent.getRefillEndTicks(), dungeon.entryComponent.getNotificationValue(), ("d", dungeon.info.textRow?.name));
    }

    void remindOfCompanions(GameUserData user)
    {
        foreach (var companion in user.companions.getCompanions())
        {
            var practice = companion.autoLevel;
            schedule(practice.getMaxLevelTime(), practice.getNotificationId(),
                ("c", companion.info.textRow?.name), ("l", practice.getMaxLevel().ToString()));
        }
    }

    /// <summary>Does nothing for a time that isn't known yet.</summary>
    void schedule(long time, int id, params ReadOnlySpan<(string Place, string? Value)> values)
    {
        if (time <= 0 || GameTableRegistry.Inst.d220.findById(id) is not { } row || GameTableRegistry.Inst.textRegistry.t230.findById(row.textId) is not { } words) return;
        var text = new TextFormatter(words.desc);
        foreach (var (place, value) in values) text.setFree(place, value);
        service.schedule(time, words.name, text.build(), id);
    }
}
