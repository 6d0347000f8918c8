using System.Text;
using Assets.game.user;

namespace Assets.G.console.win;

/// <summary>The game's log, for developers: <c>--show g/console/win</c>.</summary>
public sealed class Bhv : ConsoleWinBhv
{
    [Template("g/console/win")]
    static Node layout()
    {
        ScrollView view;
        Label text, version, frames, commandText;
        TextInput command;
        Widget commands;
        Button close;
        var window = new Panel
        {
            Depth = SystemDepth.error,
            Children =
            [
                Style.felt(new(8, 8, 784, 464)),
                version = Style.text("", 28, 32, 12, Ink.Bone),
                frames = Style.text("{v} fps", 700, 32, 12, Ink.Muted, TextAlign.Right),
                close = Style.close(744, 14),
                Style.slate(new(24, 56, 738, 400)),
                view = Style.list(new(34, 64, 718, 384)),
                Style.scrollbar(view, new(768, 56, 10, 400)),
                commands = new Widget { Box = new(24, 420, 738, 36), Children = [commandText = Style.text("", 0, 0), command = Style.input(new(0, 0, 738, 36), "", 200)] },
            ],
        };
        view.addChild(text = Style.paragraph("", new(0, 0, 718, 0), 12, Ink.Bone));
        window.add(new Bhv
        {
            LogView = view, LogText = text, Close = close, Version = version, Cmd = commands, FpsCount = frames.format(), CmdText = commandText, CmdInput = command,
        });
        return window;
    }

    protected override void onCreate()
    {
        _ = GameGlobal.Inst;        // also when it is opened alone
        logCtrl(GameConsoleCtrl.Inst.log);
        base.onCreate();
    }

    protected override void onShown()
    {
        if (UserDataHolder.current is { } user)
        {
            var status = new StringBuilder();
            user.shop.purchaseSection.runner.describePurchases(status);
            Log.desc(status.ToString());
        }
        base.onShown();
    }
}
