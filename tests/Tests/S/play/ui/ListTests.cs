using Tests.S.play.stage;

namespace Tests.S.play.ui;

/// <summary>The lists of the game's windows under the player's pointer.</summary>
public sealed class ListTests : IDisposable
{
    readonly PlayedScene play = new();

    TestWorld world => play.Test;

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData("quests")]
    [InlineData("skills")]
    [InlineData("buffs")]
    [InlineData("status")]
    public void A_list_scrolls_by_wheel_and_drag_wherever_the_pointer_is_in_it(string name)
    {
        var popup = PlayBhv.LiveUI.Popup;
        UiBhv window = name switch { "quests" => popup.popupQuestWin(), "skills" => popup.popupSkillWin(), "buffs" => popup.popupSpellWin(), _ => popup.popupStatusWin() };
        if (window is Assets.S.play.ui.popup.spell_win.Bhv spells) world.tap(spells.TabBuff);
        world.step(30);
        var views = new List<ScrollView>();
        window.Node.findAll(views);
        var view = Assert.Single(views);
        Assert.True(view.MaxScroll > 20, "nothing to scroll");
        var area = view.Area;
        var corner = Vector2.Transform(new(area.X, area.Y), view.WorldMatrix);
        for (var x = 0.02f; x < 1; x += 0.12f)
            for (var y = 0.02f; y < 1; y += 0.12f)
            {
                var place = corner + new Vector2(area.Width * x, area.Height * y);
                world.World.Input.Pointer = place;
                world.World.Input.Wheel = -1;
                world.step(3);
                Assert.True(view.Scroll > 0, $"the wheel does nothing at {place}");
                view.reset();
                world.press(place);
                for (var i = 0; i < 3; i++) world.moveBy(0, 8);
                Assert.True(view.Scroll > 0, $"dragging does nothing at {place}");
                world.release();
                view.reset();
            }
    }
}
