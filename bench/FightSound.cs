using System.Globalization;
using Assets.game.user;
using PlayBhv = Assets.S.play.Bhv;

namespace Bench;

/// <summary>
/// Plays a saved game through the game's own mixer and tells how loud its music and its effects are, and how much of the
/// gloom ball's warning rises above them: <c>dotnet run -c Release --project bench -- sound SAVE.ccd MINUTES</c>.
/// Effects louder than the music by more than 3 dB drown it.
/// </summary>
static class FightSound
{
    public static int run(string save, string minutes)
    {
        using var game = new SavedGame(save);
        using var content = PackedContent.beside();
        using var world = game.start(content);
        var ears = new Ears(content);
        world.Audio = ears;
        for (var end = 60 * double.Parse(minutes, CultureInfo.InvariantCulture); world.Time.Total < end;)
        {
            // A returned player is greeted by windows, and behind them the fight is softer.
            if (PlayBhv.UIBhv?.Popup is { isWorking: true } popup)
            {
                UserDataHolder.user.stage.stageProgress.offlineGold.claim(watchAd: false, null);
                popup.reset(hideAll: true);
            }
            world.stepAndFrame();
            ears.hear(GameTime.FixedStep);
        }
        Console.WriteLine(ears);
        return 0;
    }

    /// <summary>Music, warnings and all else, each from a mixer of its own.</summary>
    sealed class Ears(IContent content) : IAudioOutput
    {
        readonly Mixer[] mixers = [new(content.open), new(content.open), new(content.open)];
        readonly Loudness music = new(), warnings = new(), effects = new(), all = new();
        int warned;
        double due;

        public void prepare(Sound sound) { }

        public int start(Sound sound, float volume, bool loop, float speed = 1, float from = 0)
        {
            var kind = loop ? 0 : sound.Path == "sound/gloom_gathers" ? 1 : 2;
            if (kind == 1) warned++;
            return mixers[kind].start(sound, volume, loop, speed, from) * mixers.Length + kind;
        }

        public void setVolume(int handle, float volume) => mixers[handle % mixers.Length].setVolume(handle / mixers.Length, volume);

        public void stop(int handle) => mixers[handle % mixers.Length].stop(handle / mixers.Length);

        public void pause(bool paused) { }

        public void hear(double seconds)
        {
            due += seconds * Mixer.Rate;
            var frames = (int)due;
            due -= frames;
            var parts = new float[mixers.Length][];
            for (var i = 0; i < parts.Length; i++) mixers[i].read(parts[i] = new float[frames * 2]);
            music.add(parts[0]);
            warnings.add(parts[1]);
            effects.add(parts[2]);
            all.add([.. parts[0].Select((x, i) => x + parts[1][i] + parts[2][i])]);
        }

        public override string ToString()
        {
            var (heard, whole) = (0.0, 0.0);
            for (var i = 0; i < warnings.Energies.Count; i++)
            {
                var own = warnings.Energies[i];
                whole += own;
                if (own > music.Energies[i] + effects.Energies[i]) heard += own;
            }
            return $"all {all.Lufs:N1} LUFS, music {music.Lufs:N1}, effects {effects.Lufs:N1}; {warned} warnings of the gloom ball" + (whole > 0 ? $", {heard / whole:P0} of them heard" : "");
        }
    }
}
