using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

/// <summary>What a victory pays, or a life that ends.</summary>
public readonly record struct Winnings(BigInt gold = default, BigInt people = default, long influence = 0, BigInt souls = default);

/// <summary>
/// Shows the player a mode. The mode tells it what happens and never asks it anything, so the fight goes the same
/// without one.
/// </summary>
public interface IModeScreen
{
    /// <summary>The mode begins to run.</summary>
    void begin();

    /// <summary>Each frame, and whenever a phase begins or ends.</summary>
    void refresh();

    /// <summary>Hides all that the mode has shown.</summary>
    void end();

    /// <summary>Whom the hero fights, or nobody.</summary>
    /// <param name="alsoBottom">Monsters come one at a time here.</param>
    void showTarget(MonsterObj? monster, bool alsoBottom);

    void won(in Winnings prize);

    void lost();

    /// <param name="id">A row of the notices' texts.</param>
    void notice(int id);

    /// <summary>The mode can't begin after all, for this reason.</summary>
    void refuse(int code);
}
