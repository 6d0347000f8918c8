using Assets.game.hero;
using Assets.game.local;
using Assets.G.ui.system;
using Assets.Lib.time;
using Tests.S.play.stage;
using SpellOrderWin = Assets.S.play.ui.popup.spell_order_win.Bhv;
using SpellWin = Assets.S.play.ui.popup.spell_win.Bhv;

namespace Tests.S.play.ui;

public class SpellWinTests
{
    const int magicArrow = 1, energyWave = 2, drumRoll = 101, spotlight = 111;

    [Fact]
    public void The_chosen_spell_rises_for_gems()
    {
        using var world = new WindowWorld();
        var page = world.open<SpellWin>("spell_win").SpellPage;
        Assert.Equal(magicArrow, page.FocusedSpellObj!.id);
        world.User.wallet.addGems(page.FocusedSpellObj.levelUpPrice);
        world.tap(page.LevelUpExecute);
        world.wait(0.6f);
        world.tap(SystemUIMgr.Inst.useGemConfirm.Yes);
        Assert.Equal((2, 0), (page.FocusedSpellObj.level, world.User.wallet.getGems()));
        Assert.Equal($"{page.FocusedSpellObj.rowHandle.textRow!.name}  Lv 2", page.Title.Label.Text);
        world.tap(page.LevelUpExecute);     // too few gems: no question
        Assert.False(SystemUIMgr.Inst.useGemConfirm.isShown);

        world.Test.tap(page.List.findElementByID(energyWave)!);
        Assert.True(page.Lock.Active && !page.LevelUp.Active);
        Assert.Equal(said("ui.hero_spell", 1002, ("v", page.FocusedSpellObj.unlock.required)), page.LockDesc.Label.Text);
    }

    [Fact]
    public void The_page_tells_the_place_that_the_spell_got_in_the_window_over_it()
    {
        using var scene = new PlayedScene();
        var popup = PlayBhv.LiveUI.Popup;
        var page = popup.popupSpellWin().pageSpell().SpellPage;
        scene.Test.tap(page.SlotOrderButton);
        page.FocusedSpellObj!.setQuickSlot(5, QuickSlotMode.swap);
        scene.Test.tap(popup.spellOrderWinInstance!.Close!);
        Assert.Equal(said("ui.hero_spell", 20002, ("v", 5)), page.SlotOrderTitle.Label.Text);
    }

    [Fact]
    public void The_list_tells_when_a_spell_is_ready()
    {
        using var world = new WindowWorld();
        var page = world.open<SpellWin>("spell_win").SpellPage;
        var row = page.List.Elements[0];
        var spell = row.SpellObj;
        Assert.Equal((true, $"{spell.maxCharges}"), (row.ModelStack.Active, row.ModelStackText.Text));
        spell.spendCharges(spell.charges - 1);
        world.Test.step();
        Assert.Equal((false, true, false), (row.ModelStack.Active, row.ModelCooltimeBg.Active, row.ModelCooltimeText.Active));
        spell.spendCharges(1);
        world.Test.step();
        Assert.True(row.ModelCooltimeText.Active);
        spell.refill();
        spell.cast((ref int ms) => (ms = 9000) > 0);
        world.Test.step();
        Assert.Equal((true, false, "9"), (row.ModelRuntimeBg.Active, row.ModelCooltimeBg.Active, row.ModelRuntimeText.Text));
    }

    [Fact]
    public void Each_spell_is_played_beside_its_words()
    {
        using var world = new WindowWorld();
        var page = world.open<SpellWin>("spell_win").SpellPage;
        foreach (var spell in page.List.Elements)
        {
            world.Test.tap(spell);
            world.wait(5);
            Assert.Same(spell.SpellObj, page.FocusedSpellObj);
        }
    }

    [Theory]
    [InlineData(1, 2, "2 1 3 4")]
    [InlineData(4, 6, "1 2 3 6")]       // free: nobody changes places
    [InlineData(3, 3, "1 2 3 4")]
    public void Dragged_spells_change_places(int from, int to, string expected)
    {
        using var world = new WindowWorld();
        var window = new SpellOrderWin();
        var test = world.Test;
        test.load(new Canvas { Children = [window.Node] });
        test.step();
        var spells = world.User.hero.spells.spells;
        test.press(window.View.find(spells[from - 1])!.Node);
        var way = placeOf(to) - placeOf(from) - new Vector2(0, 30);     // a dragged tile hangs above the pointer
        test.moveBy(0, 10);
        test.moveBy(way.X, way.Y - 10);
        test.release();
        Assert.Equal(expected, string.Join(' ', spells.Select(spell => spell.quickSlot)));
        world.wait(0.5f);
        Assert.All(spells, spell => Assert.Equal(placeOf(spell.quickSlot), window.View.find(spell)!.ArrangePos));

        world.tap(window.View.Reset);
        world.wait(0.6f);
        world.tap(SystemUIMgr.Inst.yesOrNo.Yes);
        Assert.Equal([1, 2, 3, 4], spells.Select(spell => spell.quickSlot));

        static Vector2 placeOf(int order) => new(-250 + (order - 1) % 3 * 225, -50 - (order - 1) / 3 * 100);
    }

    [Fact]
    public void Buffs_open_run_and_rest()
    {
        using var world = new WindowWorld();
        var window = world.open<SpellWin>("spell_win");
        world.tap(window.TabBuff);
        Assert.True(window.isBuffage);
        var item = window.BuffPage.findElementByID(drumRoll)!.get<Assets.S.play.ui.common.buff_item.Bhv>()!;
        Assert.Equal(new(-190, 100, 0), item.Node.LocalPosition);
        Assert.Equal(new(-190, -30, 0), window.BuffPage.findElementByID(spotlight)!.LocalPosition);
        var buff = item.BuffObj!;
        Assert.Equal((true, false, said("ui.buff", 201, ("v", buff.requiredStage))), (item.Lock.Active, item.Active.Node.Active, item.LockDesc.Label.Text));

        world.User.clearStages(buff.requiredStage);
        world.User.wallet.addGems(10_000);
        world.Test.step();
        Assert.True(item.Active.Node.Active);
        Assert.Contains(buff.content.levelRows!, price => buff.purchase(false, price.productId));
        world.Test.step();
        Assert.True(item.RunningTime.isShown && !item.Active.Node.Active);
        Assert.Equal(said("ui.buff", 104, ("v", LocalDurationFormat.formatHms(TimeUnits.ticksToMs(buff.getRunningDuration())))), item.RunningTime.Text.Label.Text);
    }
}
