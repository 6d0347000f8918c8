using Assets.S.quit.ui;

namespace Assets.S.quit;

static class Layout
{
    const string texts = "ui.quit";

    [Template("scene/quit")]
    static Node build()
    {
        ProcessingView processing;
        FailedView failed;
        Button report;
        Node console;
        var canvas = new Canvas
        {
            Children =
            [
                ProcessingView.layout(texts, "exit", out processing),
                failure(out failed),
                report = FlowButtons.hidden(Card.teal, FlowButtons.report, new(688, 16, 96, 36)),
                console = new(),
            ],
        };
        var ui = canvas.add(new ui.Bhv { Processing = processing, Failed = failed, ReportButton = report, ConsoleButton = console });
        return new("quit") { Children = [.. Theatre.build(), canvas], Components = [new Bhv { UI = ui }] };
    }

    static Node failure(out FailedView view)
    {
        Label message, code;
        Button retry, justQuit;
        var page = FlowButtons.page(new(184, 50, 432, 208), (texts, 20001, "Not saved"),
            message = FlowButtons.message("", new(32, 44, 368, 60), 15),
            code = Style.text("{x} {c}", 400, 116, 10, Ink.Soft, TextAlign.Right, 200),
            justQuit = Style.button(Card.vermilion, (texts, 20002, "Quit anyway"), new(32, 136, 176, 44), 16),
            retry = Style.button(Card.moss, (texts, 30001, "Try again"), new(224, 136, 176, 44), 16));
        view = page.add(new FailedView { Message = message, Code = code.format(), Retry = retry, JustQuit = justQuit });
        return page;
    }
}
