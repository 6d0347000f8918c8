namespace Assets.game.core;

/// <summary>Where notices appear on the play screen.</summary>
public enum NoticePosition { bottom_left, bottom_center, bottom_right, top_left, top_center, top_right, max }
