using Assets.game.hero;
using Assets.G.dynamic_asset;
using Assets.S.play.ui.center;

namespace Assets.S.play.ui.popup.spell_order_win.view;

/// <summary>How the first page of the quick slots will hang in battle.</summary>
sealed class FirstPage : UiBhv
{
    const float size = 50, pitch = 62, left = 214, top = 22, scale = 0.78f;

    readonly UI2DSpriteBhv[] icons = new UI2DSpriteBhv[Spell.SlotsPerPage];

    public FirstPage(Rect box)
    {
        var floor = box.Height - 16;
        var stage = Style.view("pass", box, scale, left: 300, lower: 401, light: new(500, 10),
            Puppet.hero(84, floor), Puppet.monster("icicle_imp", 533, floor), Puppet.monster("frost_hare", 605, floor));
        for (var i = 0; i < icons.Length; i++) stage.addChild(slot(i));
        stage.add(this);
    }

    public override void updateUI()
    {
        for (var i = 0; i < icons.Length; i++)
        {
            var spell = SpellWin.spells.findAt(i + 1);
            icons[i].Node.Parent!.Active = spell is { isLocked: false };
            icons[i].Asset = spell?.rowHandle.icon;
        }
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    Widget slot(int place)
    {
        // The upper edge of the view is what the threads hang from.
        const float threads = 30 + top - 3;
        return Style.piece("spell_slot", new(left + pitch * place, top, size, size),
            icons[place] = Style.icon("", 25, 25, 54).add(new UI2DSpriteBhv()),
            Hanging.thread(9, threads), Hanging.thread(41, threads),
            Style.piece("spell_count", new(34, -5, 22, 16), Style.title($"{place + 1}", 11, 8, 12, Ink.Bone, TextAlign.Center)));
    }
}
