using Assets.data.table;

namespace Assets.G.ui.system.settings.help_page.category.element;

public enum CategoryState { none, idle, selected }

/// <summary>Leads to the entries of one category of the help.</summary>
public sealed class Bhv : SystemBhv
{
    CategoryState state;
    Action<int>? click;

    internal Bhv()
    {
        var row = Style.row(new(4, 5, 118, 54), out var inactive, Title = Style.heading("", new(5, 4, 108, 46), 13));
        Inactive = inactive;
        row.add(this);
    }

    public Label Title { get; }

    public Node Inactive { get; }

    public int ID { get; private set; }

    public int Order { get; private set; }

    public Bhv build(HelpCategoryRow row)
    {
        ID = row.id;
        return title(row.name).order(row.order);
    }

    public Bhv title(string text)
    {
        Title.Text = text;
        return this;
    }

    public Bhv order(int number)
    {
        Order = number;
        return this;
    }

    /// <summary>Hears of the category's id.</summary>
    public Bhv onClick(Action<int> callback)
    {
        click = callback;
        return this;
    }

    public void changeStage(CategoryState next)
    {
        if (next == state) return;
        state = next;
        updateUI();
    }

    public override void updateUI()
    {
        if (state != CategoryState.none) Inactive.Active = state == CategoryState.idle;
    }

    protected override void onCreate() => Node.touches().Tapped += () => click?.Invoke(ID);
}
