using Assets.data.table;
using Assets.Lib.console;

namespace Assets.G.console;

/// <summary>Keeps the game's log and gives its numbered messages their texts.</summary>
public sealed class GameConsoleCtrl : Singleton<GameConsoleCtrl>
{
    const int mostLines = 128, mostCharacters = 16192;

    public GameConsoleCtrl()
    {
        var ctrl = Ctrl.Inst;
        ctrl.console = log;
        ctrl.logLookup = id => texts.t210.getText(id) ?? "";
        ctrl.errorLookup = id => texts.t220.getText(id) ?? "";
        ctrl.version = BuildMode.versionText;
        ctrl.RunOnStart();
    }

    public LogList log { get; } = new(mostLines, mostCharacters);

    static TextTableRegistry texts => GameTableRegistry.Inst.textRegistry;
}
