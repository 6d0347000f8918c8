using Assets.data.table;
using Assets.G.ui.system.settings.help_page.category.element;
using Category = Assets.G.ui.system.settings.help_page.category.element.Bhv;
using Entry = Assets.G.ui.system.settings.help_page.list.element.Bhv;

namespace Assets.G.ui.system.settings.help_page;

/// <summary>All that the help knows, by categories.</summary>
public sealed class Bhv : SystemBhv
{
    const int firstCategory = 1001;
    const float categoryStep = 60, gap = 10;

    readonly List<Category> categories = [];
    List<Entry>? entries;
    int selected;

    internal Bhv()
    {
        new Node
        {
            Active = false,
            Children =
            [
                Style.hollow(new(178, 98, 128, 276)),
                CategoryView = Style.list(new(179, 99, 126, 274), start: new(63, 32)),
                Style.hollow(new(314, 98, 292, 276)),
                ListView = Style.list(new(315, 99, 290, 274), start: new(145, 5)),
                Style.scrollbar(ListView, new(611, 98, 10, 276)),
            ],
        }.add(this);
    }

    public ScrollView ListView { get; }

    public ScrollView CategoryView { get; }

    static TextTableRegistry texts => GameTableRegistry.Inst.textRegistry;

    public override void updateUI()
    {
        foreach (var category in categories) category.changeStage(category.ID == selected ? CategoryState.selected : CategoryState.idle);
    }

    protected override void onCreate()
    {
        foreach (var row in texts.t170.rows)
        {
            var category = new Category().build(row).onClick(select);
            CategoryView.addChild(category.Node);
            categories.Add(category);
        }
        categories.Sort((a, b) => a.Order.CompareTo(b.Order));
        for (var i = 0; i < categories.Count; i++) categories[i].Node.LocalPosition = new(0, -categoryStep * i, 0);
        select(firstCategory);
        this.updateUIOnUpdate(true);
    }

    protected override void onShown()
    {
        if (entries == null) rebuildList();
    }

    protected override void onReset()
    {
        clearList();
        entries = null;
    }

    void select(int category)
    {
        if (category == selected) return;
        selected = category;
        rebuildList();
        updateUI();
    }

    void rebuildList()
    {
        clearList();
        entries = [];
        var y = 0f;
        foreach (var row in texts.t180.rows)
        {
            if (row.categoryId != selected) continue;
            var entry = new Entry();
            ListView.addChild(entry.Node);
            entry.Node.LocalPosition = new(0, y, 0);
            entry.build(row.id);
            entries.Add(entry);
            y -= entry.Height + gap;
        }
        ListView.reset();
    }

    void clearList()
    {
        if (entries == null) return;
        foreach (var entry in entries) entry.Node.destroy();
    }
}
