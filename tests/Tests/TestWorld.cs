using Assets.data.table;
using Assets.G.console;
using Assets.Lib.file;

namespace Tests;

/// <summary>
/// A world for one test. A caught exception or an error line that the test didn't announce with
/// <see cref="expectErrors"/> fails it at the end of that step, with the text of the log.
/// </summary>
public sealed class TestWorld : IDisposable
{
    readonly List<string> problems = [];
    bool errorsExpected;

    public TestWorld()
    {
        World = new World();
        World.Log.Written += (text, kind) =>
        {
            if (kind is LogKind.Error or LogKind.Exception or LogKind.Assert) problems.Add(text);
        };
        StorageFiles.folder = Path.Combine(Path.GetTempPath(), "ashbow-tests", Guid.NewGuid().ToString("N"));
    }

    public World World { get; }

    /// <summary>The error lines so far, for tests that expect some.</summary>
    public IReadOnlyList<string> Errors => problems;

    public void expectErrors() => errorsExpected = true;

    /// <summary>Errors in the game's own log and texts that don't exist count as well. With its content there are none.</summary>
    public void watchGame()
    {
        TextTable.Missing = problems;
        GameConsoleCtrl.Inst.log.added += line =>
        {
            if (line.isError || line.isCriticalError) problems.Add(line.text);
        };
    }

    /// <summary>Loads a scene that holds just this object.</summary>
    public T load<T>(T node) where T : Node
    {
        World.Scenes.register("test", () => node);
        World.Scenes.load("test");
        World.frame(0);
        check();
        return node;
    }

    public void step(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            World.stepAndFrame();
            check();
        }
    }

    public void Dispose()
    {
        World.enter();
        if (Directory.Exists(StorageFiles.folder)) Directory.Delete(StorageFiles.folder, recursive: true);
        World.Dispose();
        check();
    }

    void check()
    {
        if (!errorsExpected && problems.Count > 0) Assert.Fail(string.Join('\n', problems));
    }
}
