using Assets.data.table;

namespace Assets.game.user;

/// <summary>How far the player was led through the first steps.</summary>
public sealed class TutorialSection : GameSection
{
    readonly List<Tutorial> list = [];

    public TutorialSection()
    {
        foreach (var row in GameTableRegistry.Inst.d190.rows)
        {
            if (row.id == MainTutorial.Id) list.Add(own(row.id, new MainTutorial()));
            else Log.error(1674724418, false, row.id);
        }
    }

    public IReadOnlyList<Tutorial> tutorials => list;

    public Tutorial? tutorialById(int id) => list.find(id, static (tutorial, id) => tutorial.getKey() == id);
}

/// <summary>Begins with the game.</summary>
public sealed class MainTutorial() : Tutorial(Id)
{
    public const int Id = 1;

    protected override void onBuild()
    {
        base.onBuild();
        startTutorial();
    }
}
