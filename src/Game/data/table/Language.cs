namespace Assets.data.table;

/// <summary>The languages of the game. Names are part of resource paths, numbers of the stored settings.</summary>
public enum Language { none, en, kr, jp, max }
