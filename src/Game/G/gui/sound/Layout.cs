namespace Assets.G.gui.sound;

/// <summary>The objects that play the packed sounds. How often and how many at once is a matter of what they tell.</summary>
public static class Layout
{
    /// <summary>Music lies under what happens.</summary>
    const float musicVolume = 0.45f;

    /// <summary>A scene's music, found by its name. It waits until it is asked for.</summary>
    public static Node music(string name, string path) => new(name)
    {
        Active = false,
        Components = [new AudioSource { Clip = World.Current.Resources.sound(path), Volume = musicVolume }, new BgmBhv()],
    };

    [Template("sound/ui/Click_Standard_01"), Template("sound/ui/Menu_Select_00"), Template("sound/ui/but_001_fins"), Template("sound/ui/but_005_fins")]
    [Template("sound/ui/Slide_Sharp_02"), Template("sound/ui/but_003"), Template("sound/ui/but_004")]
    static Node touch(string path) => sound(path, new UiSoundBhv());

    /// <summary>What happens to many at the same time: it overlaps, but a hail of arrows is no wall of noise.</summary>
    [Template("sound/hit"), Template("sound/hit_bomb"), Template("sound/hit_ice"), Template("sound/freeze"), Template("sound/hit_big")]
    [Template("sound/hit_energy"), Template("sound/hit_lightning"), Template("sound/hit_light"), Template("sound/hit_poison")]
    [Template("sound/hit_seed"), Template("sound/root"), Template("sound/flower"), Template("sound/hit_sharp"), Template("sound/hit_lava")]
    [Template("sound/heavy_hit"), Template("sound/energy_ball"), Template("sound/charge"), Template("sound/recovery"), Template("sound/bow")]
    [Template("sound/companion_hurt"), Template("sound/companion_shield"), Template("sound/slash"), Template("sound/slash_hit")]
    [Template("sound/fireball"), Template("sound/fireball_hit"), Template("sound/heal"), Template("sound/curse")]
    [Template("sound/vampire_burst"), Template("sound/transfusion"), Template("sound/magic_arrow"), Template("sound/blocked")]
    [Template("sound/barrier_breaks")]
    static Node crowd(string path) => sound(path, new FxBhv { UsePool = true, ReserveCount = 2, IntervalTime = 0.05f }, pitchSpread: 0.05f);

    /// <summary>A whole floor falls in two seconds. Bodies that land in step would be a machine gun.</summary>
    [Template("sound/fall_small"), Template("sound/fall"), Template("sound/fall_big")]
    static Node fall(string path) => sound(path, new FxBhv { UsePool = true, ReserveCount = 2, IntervalTime = 0.16f }, pitchSpread: 0.12f);

    /// <summary>Feet: never two at once.</summary>
    [Template("sound/step_left"), Template("sound/step_right"), Template("sound/companion_step_left"), Template("sound/companion_step_right")]
    static Node step(string path) => sound(path, new FxBhv { IntervalTime = 0.1f }, pitchSpread: 0.1f);

    /// <summary>What happens to the player; the same again begins anew.</summary>
    [Template("sound/hero_dead"), Template("sound/companion_level"), Template("sound/reincarnation"), Template("sound/defense_begins")]
    [Template("sound/buff"), Template("sound/unlock"), Template("sound/victory_voice"), Template("sound/tutorial_reward"), Template("sound/select")]
    [Template("sound/level_up"), Template("sound/souls_delivered"), Template("sound/enchanted"), Template("sound/enchant_begins")]
    [Template("sound/arrow_bought"), Template("sound/bow_evolved"), Template("sound/bow_improved"), Template("sound/bow_failed")]
    [Template("sound/energy_wave"), Template("sound/attendance"), Template("sound/quest"), Template("sound/roulette")]
    [Template("sound/gems"), Template("sound/souls"), Template("sound/gloom_gathers"), Template("sound/boss_enters")]
    [Template("sound/curtain_opens"), Template("sound/wheel_stops")]
    static Node single(string path) => sound(path, new FxBhv { IntervalTime = 0.05f });

    /// <summary>After a defeat two curtains fall one after the other; one is heard.</summary>
    [Template("sound/curtain_closes")]
    static Node curtain(string path) => sound(path, new FxBhv { IntervalTime = 3.5f });

    /// <summary>Each gain of a whole floor.</summary>
    [Template("sound/coins")]
    static Node coins(string path) => sound(path, new FxBhv { IntervalTime = 0.2f }, pitchSpread: 0.03f);

    static Node sound(string path, SoundBhv bhv, float pitchSpread = 0) => new(path)
    {
        Active = false,
        Components = [new AudioSource { Clip = World.Current.Resources.sound(path), PitchSpread = pitchSpread }, bhv],
    };
}
