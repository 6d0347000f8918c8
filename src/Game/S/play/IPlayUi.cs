using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play;

/// <summary>What the stage tells the player's screen, and hears from it. A fight needs none.</summary>
public interface IPlayUi
{
    /// <summary>The player drags the battlefield, in canvas units.</summary>
    event Action<Vector2>? battlefieldDragged;

    /// <summary>Shows whom the hero fights, or nobody; below also for modes with one monster at a time.</summary>
    void updateTargetMonster(MonsterObj? monster, bool alsoBottom);

    /// <summary>Hides the panels of all modes.</summary>
    void hideModePanels();

    void showProgressPanels();

    /// <summary>The stage played, and how many of its monsters have come.</summary>
    void updateProgress(long stage, int spawned, int limit);

    void showVictory(BigInt gold);

    void showDefeat();

    /// <summary>Gold flies to where it is counted; also over an open window that counts it.</summary>
    void playGainGold(BigInt amount, bool alsoInPopup);

    void playGainSoul(BigInt amount, SoulKind kind);
}
