using Assets.data.table;
using Assets.G.gui.sound;
using Assets.game.core;
using Assets.Lib.sound;
using Assets.S.play;
using Tests.Lib.sound;

namespace Tests.G.gui;

public class SoundTableTests : IDisposable
{
    readonly TestWorld test = new();

    public SoundTableTests() => test.World.Resources.Content = content;

    static PackedContent content => shared.Value;

    static readonly Lazy<PackedContent> shared = new(PackedContent.beside);

    public void Dispose() => test.Dispose();

    [Fact]
    public void Every_sound_of_the_table_can_be_heard()
    {
        var speaker = new Speaker();
        test.World.Audio = speaker;
        SoundTable.registerUiSounds();
        SoundTable.registerSoundEffects();
        for (var id = 1; id < (int)UISoundID.max; id++) Assert.True(SoundManager.Inst.playUi(id), $"{(UISoundID)id}");
        foreach (var row in GameTableRegistry.Inst.d240.rows) Assert.True(SoundManager.Inst.playFx(row.id), row.soundName);
        Assert.Equal(7 + GameTableRegistry.Inst.d240.rows.Length, speaker.Started);
    }

    /// <summary>Bodies and coins of a whole floor, and the two curtains after a defeat.</summary>
    [Theory]
    [InlineData(SoundId.Fall, 0.15f)]
    [InlineData(SoundId.Coins, 0.15f)]
    [InlineData(SoundId.CurtainCloses, 3)]
    public void What_comes_in_heaps_is_heard_once(int id, float secondsApart)
    {
        SoundTable.registerSoundEffects();
        Assert.True(SoundManager.Inst.playFx(id));
        SoundManager.Inst.tick(secondsApart);
        Assert.False(SoundManager.Inst.playFx(id));
    }

    [Fact]
    public void The_code_knows_each_sound_by_the_name_of_its_recipe()
    {
        var known = typeof(SoundId).GetFields().Select(field => $"{field.GetRawConstantValue()} sound/{field.Name.ToLowerInvariant()}");
        Assert.Equal(GameTableRegistry.Inst.d240.rows.Select(row => $"{row.id} {row.soundName.Replace("_", "")}").Order(), known.Order());
    }

    [Fact]
    public void Music_loops_and_lasts()
    {
        foreach (var name in (string[])["title", "normal", "farming", "defence"])
            Assert.InRange(content.sound("music/" + name)?.Seconds ?? 0, 90, 400);
    }

    [Fact]
    public void The_switches_hold_one_factor_each()
    {
        var sounds = SoundManager.Inst;
        AudioSwitch.Inst.setMusicOn(true);
        Assert.Equal(0, sounds.musicVolume.factors.count);
        AudioSwitch.Inst.setMusicOn(false);
        AudioSwitch.Inst.setSoundOn(false);
        Assert.Equal((0, 0, 0), (sounds.bgm.volume.level, sounds.fxVolume.level, sounds.uiVolume.level));
        AudioSwitch.Inst.setMusicOn(true);
        AudioSwitch.Inst.setSoundOn(true);
        Assert.Equal((1, 1, 1, 1), (sounds.musicVolume.factors.count, sounds.bgm.volume.level, sounds.fxVolume.level, sounds.uiVolume.level));
    }
}
