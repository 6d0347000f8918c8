using Assets.G.gui;
using Assets.S.load_user.ui;

namespace Assets.S.load_user;

static class Layout
{
    const string texts = "ui.load_user";

    static readonly Rect sheet = new(184, 30, 432, 232);

    [Template("scene/load_user")]
    static Node build()
    {
        ProcessingView processing;
        LocalNotExistView notExist;
        LoadFailedView loadFailed;
        InvalidUserView invalid;
        RotationSystemHelp help;
        Button report, back;
        Node console;
        var canvas = new Canvas
        {
            Children =
            [
                ProcessingView.layout(texts, "curse", out processing),
                localNotExist(out notExist),
                loadUserDataFailed(out loadFailed),
                invalidUser(out invalid),
                advice(out help),
                report = FlowButtons.hidden(Card.teal, FlowButtons.report, new(688, 16, 96, 36)),
                console = new(),
                back = FlowButtons.hidden(Card.vermilion, (texts, 103, "Back"), new(16, 16, 96, 36)),
            ],
        };
        var ui = canvas.add(new ui.Bhv
        {
            Processing = processing, LocalNotExist = notExist, LoadUserDataFailed = loadFailed, InvalidUserObj = invalid,
            Help = help, ReportButton = report, ConsoleButton = console, BackButton = back,
        });
        return new("load_user") { Children = [.. Theatre.build(), canvas], Components = [new Bhv { UI = ui }] };
    }

    static Node localNotExist(out LocalNotExistView view)
    {
        Label message;
        Button newStart, cloud;
        var page = FlowButtons.page(sheet, (texts, 20001, "Welcome to the theatre!"),
            message = FlowButtons.message("", new(32, 34, 368, 54), 14),
            newStart = FlowButtons.choice(Card.moss, (texts, 20002, "New game")),
            cloud = FlowButtons.choice(Card.teal, (texts, 20203, "From the cloud"), Style.text((texts, 20004, "If you have played before"), 140, 38, 11, Ink.Bone, TextAlign.Center, 260)));
        view = page.add(new LocalNotExistView { Message = message.format(), NewStart = newStart, LoadFromCloud = cloud });
        return page;
    }

    static Node loadUserDataFailed(out LoadFailedView view)
    {
        Label code, confirm, date;
        Button cloud, lvd, local;
        var page = FlowButtons.page(sheet, (texts, 20201, "The saved game can't be read"),
            code = Style.text("{x} {c}", 412, 211, 10, Ink.Soft, TextAlign.Right, 200),
            confirm = FlowButtons.message((texts, 20202, "What is found there may be older than your last game."), new(32, 34, 368, 54), 14),
            cloud = FlowButtons.choice(Card.teal, (texts, 20203, "From the cloud")),
            lvd = FlowButtons.choice(Card.saffron, (texts, 20301, "The last good copy"), date = FlowButtons.date()),
            local = FlowButtons.choice(Card.moss, (texts, 20302, "From this machine")));
        view = page.add(new LoadFailedView
        {
            Code = code.format(), ConfirmMessage = confirm, LoadFromCloud = cloud, LoadFromLVD = lvd, LoadFromLocal = local, LoadFromLVDDate = date.format(),
        });
        return page;
    }

    static Node invalidUser(out InvalidUserView view)
    {
        Label invalidDesc, blockedDesc, date;
        Node invalid, blocked;
        Button start, lvd;
        var page = FlowButtons.page(sheet, (texts, 20303, "This game can't go on as it is"),
            invalid = invalidDesc = FlowButtons.message("{r}\n{t}", new(32, 48, 368, 80), 14),
            blocked = blockedDesc = FlowButtons.message("{r}", new(32, 48, 368, 80), 14),
            start = FlowButtons.choice(Card.moss, (texts, 101, "Continue")),
            lvd = FlowButtons.choice(Card.saffron, (texts, 20301, "The last good copy"), date = FlowButtons.date()));
        foreach (var button in (ReadOnlySpan<Button>)[start, lvd]) button.Node.LocalPosition = new(0, -60, 0);
        view = page.add(new InvalidUserView
        {
            Invalid = invalid, Blocked = blocked, GameStart = start, InvalidDesc = invalidDesc.format(), BlockedDesc = blockedDesc.format(),
            LoadFromLVD = lvd, LoadFromLVDDate = date.format(),
        });
        return page;
    }

    /// <summary>A piece of advice to read while the game loads.</summary>
    static Node advice(out RotationSystemHelp help)
    {
        Label title, desc;
        var strip = Style.slate(new(120, 404, 560, 66),
            title = Style.title("", 280, 16, 14, Ink.Bone, TextAlign.Center, 540),
            desc = FlowButtons.message("", new(14, 28, 532, 36), 12, Ink.Bone));
        help = strip.add(new RotationSystemHelp { Title = title, Desc = desc });
        return strip;
    }
}
