namespace Assets.Lib.text;

/// <summary>Shows a text of the game's tables, and reads it anew when the player's language changes.</summary>
public interface ITableLabel
{
    void readTable();
}
