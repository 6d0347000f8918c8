/*
 * Checks that a sound plays for its own trigger and no other, and in which order the triggers
 * come. One button carries a Click per trigger, and each writes its trigger into a shared list.
 */
using Assets.Lib.gui.sound;

namespace Tests.Lib.gui;

public class SoundTests
{
    sealed class Click(List<string> heard) : BaseBhv
    {
        public override int SoundID => 1;

        public override void play() => heard.Add($"{trigger}");
    }

    [Fact]
    public void Each_sound_answers_one_touch()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        var button = new Widget { Box = new(0, 0, 50, 50), Components = [new HitShape()] };
        foreach (var trigger in Enum.GetValues<SoundTrigger>()) button.add(new Click(heard) { trigger = trigger });
        world.load(new Canvas { Children = [button] });
        world.press(button);
        // Moves the pressed pointer far outside the 50 units of the button, so the release is no
        // tap, and "leave" follows after it.
        world.moveBy(300, 0);
        world.release();
        Assert.Equal(["enable", "enter", "press", "release", "leave"], heard);
        heard.Clear();
        // Here the pointer stays on the button, so no "leave" comes.
        world.tap(button);
        Assert.Equal(["enter", "press", "release", "tap"], heard);
        heard.Clear();
        button.Active = false;
        Assert.Equal(["disable"], heard);
    }
}
