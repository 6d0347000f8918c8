using Assets.data.bridge;
using Assets.game.core;

namespace Tests.S;

/// <summary>A game from the first scene on, played with the pointer on its real screens. The play scene is an empty one.</summary>
sealed class FlowWorld : IDisposable
{
    public FlowWorld(string? folder = null, Platform? platform = null)
    {
        if (folder != null) Assets.Lib.file.StorageFiles.folder = folder;
        new TestTables()
            .add("d210", """
                name            | text      | id
                load_user_scene | load_user | 1460922762
                game_server     | local     | 330445963
                report_server   | local     | 255067676
                """)
            .addText("t190", """
                id   | en
                1011 | saved data invalid
                """)
            .addText("t220", """
                id        | en
                776182072 | cloud save failed
                """)
            .addText("u050", """
                id  | en
                201 | {v} s
                """);
        if (platform != null) _ = new BridgeRegistry { authBridge = platform.Auth, cloudBridge = platform };
        World.Scenes.register("play", () => new Node("play"));
        _ = GameGlobal.Inst;
    }

    public TestWorld Test { get; } = new();

    public World World => Test.World;

    public string Scene => World.Scenes.ActiveName;

    public void start(string scene)
    {
        World.Scenes.load(scene);
        Test.step();
    }

    /// <summary>Waits for something that the game does by itself.</summary>
    public void until(Func<bool> condition, float seconds = 3)
    {
        for (var left = seconds; !condition(); left -= GameTime.FixedStep)
        {
            if (left < 0) Assert.Fail($"It didn't happen in {seconds} seconds. Scene: {Scene}.");
            Test.step();
        }
    }

    /// <summary>Presses a button that the player can see.</summary>
    public void tap(Component button)
    {
        Assert.True(button.Node.ActiveInHierarchy, "The button can't be seen.");
        Test.tap(button.Node);
    }

    public void Dispose() => Test.Dispose();
}
