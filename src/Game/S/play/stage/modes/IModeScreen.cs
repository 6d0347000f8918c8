using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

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

    void won(BigInt gold, BigInt people, long influence);

    void lost();

    /// <param name="id">A row of the notices' texts.</param>
    void notice(int id);
}
