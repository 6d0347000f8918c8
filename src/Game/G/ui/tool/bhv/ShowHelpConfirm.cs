using Assets.G.gui.sound;
using Assets.G.ui.system;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.G.ui.tool.bhv;

public enum HelpEventType { none, click }

/// <summary>Makes its object explain something when it is tapped.</summary>
public sealed class ShowHelpConfirm : Component, IAwake, ITap
{
    public HelpEventType EventType { get; init; } = HelpEventType.click;

    public required int HelpID { get; init; }

    /// <summary>A question mark that explains what it stands beside.</summary>
    public static ShowHelpConfirm mark(int helpId, float x, float y, float size = 24)
    {
        var mark = Style.icon("help", x, y, size);
        mark.add(new HoverLight(mark));
        mark.add(new TouchSound { eID = UISoundID.Click_Standard_01 });
        return mark.add(new ShowHelpConfirm { HelpID = helpId });
    }

    /// <summary>Explains the letters behind large numbers.</summary>
    public static ShowHelpConfirm letters(float x, float y, float size = 24) => mark(990001, x, y, size);

    void IAwake.awake()
    {
        if (get<HitShape>() == null) Node.add(new HitShape());
    }

    void ITap.tap()
    {
        if (EventType == HelpEventType.click) SystemUIMgr.Inst.helpConfirm.build(HelpID).show();
    }
}
