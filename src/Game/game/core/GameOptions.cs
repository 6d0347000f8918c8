namespace Assets.game.core;

/// <summary>The options that parts of the running game watch. <see cref="StoredSettings"/> keeps them between runs.</summary>
public sealed class GameOptions : Singleton<GameOptions>
{
    public event Action<bool>? hitFxChanged;

    public event Action<bool>? bowForgeSoundChanged;

    public event Action<bool>? victorySoundChanged;

    public event Action<bool>? leaderboardNoticeChanged;

    public event Action<bool>? gemConfirmInShopChanged;

    public event Action<NoticePosition>? noticePositionChanged;

    public bool hitFx
    {
        get;
        set => change(ref field, value, hitFxChanged);
    } = true;

    public bool bowForgeSound
    {
        get;
        set => change(ref field, value, bowForgeSoundChanged);
    } = true;

    public bool victorySound
    {
        get;
        set => change(ref field, value, victorySoundChanged);
    } = true;

    public bool leaderboardNotice
    {
        get;
        set => change(ref field, value, leaderboardNoticeChanged);
    } = true;

    /// <summary>The shop asks before it spends gems.</summary>
    public bool gemConfirmInShop
    {
        get;
        set => change(ref field, value, gemConfirmInShopChanged);
    } = true;

    public NoticePosition noticePosition
    {
        get;
        set => change(ref field, value, noticePositionChanged);
    }

    /// <summary>The place after the current one; the settings page walks through all with it.</summary>
    public NoticePosition nextNoticePosition =>
        noticePosition >= NoticePosition.top_right ? NoticePosition.bottom_left : noticePosition + 1;

    static void change<T>(ref T field, T value, Action<T>? changed)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        changed?.Invoke(value);
    }
}
