using Assets.G;
using Assets.game.bridge;

namespace Tests.S;

/// <summary>A game from the first scene on, played with the pointer on its real screens. Tables and play scene hold just what the screens need.</summary>
sealed class FlowWorld : IDisposable
{
    public FlowWorld(Platform? platform = null)
    {
        new TestTables()
            .add("d210", """
                name            | text      | id
                load_user_scene | load_user | 1460922762
                game_server     | local     | 330445963
                report_server   | local     | 255067676
                """)
            .add("d220", """
                id  | name | textId
                101 | day  | 1
                199 | six  | 1
                """)
            .addText("t230", """
                id | name.en   | desc.en
                1  | Come back | {v} gold waits.
                """)
            .addText("t190", """
                id   | en
                1011 | saved data invalid
                """)
            .addText("t220", """
                id        | en
                776182072 | cloud save failed
                """)
            .addText("u040", """
                id    | en
                30001 | older copy of {v}
                """)
            .addText("u050", """
                id  | en
                201 | {v} s
                """);
        _ = GameGlobal.Inst;
        _ = new BridgeRegistry(platform);
        World.Scenes.register("play", () => new Node("play"));
    }

    FlowWorld(IContent content)
    {
        World.Resources.Content = content;
        _ = GameGlobal.Inst;
        Test.watchGame();
    }

    /// <summary>With the content and the play scene that players have.</summary>
    public static FlowWorld real(IContent content) => new(content);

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

    /// <summary>Presses a button that the player can see. A message about failures lies over it and is closed first.</summary>
    public void tap(Component button)
    {
        Test.step();        // it comes with the next frame
        if (World.Scenes.find<Assets.G.ui.system.error_msg_box.Bhv>() is { } failures) Test.tap(failures.Confirm.Node);
        Assert.True(button.Node.ActiveInHierarchy, "The button can't be seen.");
        Test.tap(button.Node);
    }

    public void Dispose() => Test.Dispose();
}
