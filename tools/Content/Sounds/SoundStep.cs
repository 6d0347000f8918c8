using Content.Packing;

namespace Content.Sounds;

/// <summary>Plays the recipes and scores in content/sounds and packs what is heard: "sound/NAME", "sound/ui/NAME" and "music/NAME".</summary>
public sealed class SoundStep : IStep
{
    /// <summary>How loud each family is, in decibels below full scale. The game turns music further down.</summary>
    const float effects = -20, touches = -24, music = -18;

    public IEnumerable<Piece> pieces(Sources sources) =>
        [.. from file in sources.below("sounds/music", ".txt")
            select new Piece("music/" + file.Name, [file], o => packMusic(file, "music/" + file.Name, o)),
         .. from file in sources.below("sounds/effects", ".txt")
            select new Piece(file.Name, [file], o => packSounds(file, "sound/", effects, o)),
         .. from file in sources.below("sounds/ui", ".txt")
            select new Piece("ui/" + file.Name, [file], o => packSounds(file, "sound/ui/", touches, o))];

    static void packSounds(SourceFile file, string folder, float loudness, PieceOutput output)
    {
        foreach (var recipe in Recipe.read(file))
        {
            var sound = recipe.play(loudness);
            output.sound(folder + recipe.Name, (float)sound.Length / Synth.Rate, Master.pack(loops: false, sound));
        }
    }

    static void packMusic(SourceFile file, string path, PieceOutput output)
    {
        var (left, right) = new Band(new(file)).play();
        Master.finishLoop(left, right, music);
        output.sound(path, (float)left.Length / Synth.Rate, Master.pack(loops: true, left, right));
    }
}
