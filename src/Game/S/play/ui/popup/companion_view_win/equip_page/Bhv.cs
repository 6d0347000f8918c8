namespace Assets.S.play.ui.popup.companion_view_win.equip_page;

/// <summary>What the companion wears or could wear.</summary>
public sealed class Bhv : PageBhv
{
    internal Bhv()
    {
        const float left = 280, width = 482;
        new Node("EquipPage")
        {
            Children =
            [
                Style.hollow(new(left, 104, width, 344)),
                ListView = Style.list(new(left, 105, width, 342), start: new(width / 2, 6)),
                ListScrollable = Style.scrollbar(ListView, new(766, 104, 10, 344)),
            ],
        }.add(this);
    }

    public ScrollView ListView { get; }

    public Node ListScrollable { get; }

    internal RowStack<element.Bhv> pieces => field ??= new(ListView, gap: 10);

    public override void updateUI() => ListScrollable.Active = pieces.isScrollable;

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onShown()
    {
        base.onShown();
        ListView.reset();
    }

    protected override bool applyTarget()
    {
        pieces.rebuild(CompanionObj!.equipment.getEquipment().Select(piece => new element.Bhv(piece)));
        ListView.reset();
        return true;
    }
}
