namespace Assets.G.ui;

/// <summary>Base of the system's dialogs, their pages and elements.</summary>
public abstract class Bhv : UiBhv;
