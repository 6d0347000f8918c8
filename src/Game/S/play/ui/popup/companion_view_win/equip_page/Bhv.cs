namespace Assets.S.play.ui.popup.companion_view_win.equip_page;

/// <summary>What the companion wears or could wear.</summary>
public sealed class Bhv : PageBhv
{
    public required ScrollView ListView { get; init; }

    public required Node ListScrollable { get; init; }

    internal RowStack<element.Bhv> pieces => field ??= new(ListView, gap: 10);

    internal static Bhv layout()
    {
        const float left = 280, width = 482;
        ScrollView view;
        Node scrollable;
        var root = new Node("EquipPage")
        {
            Children =
            [
                Style.hollow(new(left, 104, width, 344)),
                view = Style.list(new(left, 105, width, 342), start: new(width / 2, 6)),
                scrollable = Style.scrollbar(view, new(766, 104, 10, 344)),
            ],
        };
        return root.add(new Bhv { ListView = view, ListScrollable = scrollable });
    }

    public override void updateUI() => ListScrollable.Active = pieces.isScrollable;

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onShown()
    {
        base.onShown();
        ListView.reset();
    }

    protected override bool applyTarget()
    {
        pieces.rebuild(CompanionObj!.equipment.getEquipment().Select(element.Bhv.layout));
        ListView.reset();
        return true;
    }
}
