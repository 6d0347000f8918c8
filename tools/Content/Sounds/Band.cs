/*
 * Mixes all players of a score into one stereo loop. The constructor fixes the loop's length from
 * the bars and the tempo; play() then lets each player add its notes to the shared buffers and
 * lays the room over them at the end. The buffers only ever gain sound, so play() may run just
 * once for each Band.
 */
namespace Content.Sounds;

/// <summary>Plays a score as people do, never quite together and never twice the same, into a loop without a seam.</summary>
sealed class Band
{
    readonly Score score;
    readonly float barSeconds, beats, swing, loose;
    /// <summary>
    /// All three have the same length, so one index serves them; room collects in mono what the
    /// walls will answer.
    /// </summary>
    readonly float[] left, right, room;

    public Band(Score score)
    {
        this.score = score;
        var s = score.Settings;
        beats = s["beats", 4];
        // 4 beats at tempo 100 make a bar of 2.4 seconds.
        barSeconds = beats * 60 / s["tempo", 100];
        swing = s["swing", 0];
        loose = s["loose", 8] / 1000;
        var length = (int)(score.Order.Sum(p => p.Bars) * barSeconds * Synth.Rate);
        (left, right, room) = (new float[length], new float[length], new float[length]);
    }

    public (float[] Left, float[] Right) play()
    {
        foreach (var player in score.Players) play(player);
        addRoom(score.Settings["room", 0.5f]);
        score.Settings.check("music");
        return (left, right);
    }

    void play(Player player)
    {
        var s = player.Settings;
        // Decibels to a factor: 0 gives 1, -20 gives 0.1.
        var level = MathF.Pow(10, s["level", 0] / 20);
        var (pan, far, strum, part) = (s["pan", 0], s["far", 0.25f], s["strum", 12] / 1000, s["short", 1]);
        // The name is the seed, and Synth.play gets the same dice: one more throw anywhere changes
        // what follows for this player.
        var dice = new Dice(player.Name);
        var bar = 0;
        foreach (var section in score.Order)
        {
            var (notes, lineLevel) = score.notes(section, player);
            var loud = level * MathF.Pow(10, lineLevel / 20);
            foreach (var note in notes)
            {
                var force = note.Force * section.Loud.at(note.Start / section.Bars) * (1 + 0.12f * dice.next());
                var start = seconds(bar + note.Start);
                // Taken between two swung times, so that the end of a note swings too; "short"
                // then scales it.
                var length = (seconds(bar + note.Start + note.Length) - start) * part;
                var at = start + loose * dice.bell();
                foreach (var key in note.Keys)
                {
                    var pitch = Pitch.frequency(key);
                    var sound = Synth.play(player.Sound, new(new(pitch, pitch), length, force, s, dice));
                    // The root keeps chords about as strong as single notes: each of four keys
                    // gets half the level.
                    add(sound, at, loud / MathF.Sqrt(note.Keys.Length), pan, far);
                    at += strum * (1 + 0.4f * dice.next());
                }
            }
            bar += section.Bars;
        }
        s.check(player.Name);
    }

    /// <summary>When a place in the music comes. Swing holds back the second half of each beat.</summary>
    float seconds(float bar)
    {
        // A place a hair before a beat, as rounding leaves it, counts as on the beat; otherwise
        // swing would treat it as the end of the beat before.
        var beat = bar * beats;
        var whole = MathF.Floor(beat + 0.001f);
        var part = Math.Max(0, beat - whole);
        var middle = 0.5f + swing / 2;
        // With swing 0.2 the middle lies at 0.6: a part of 0.25 becomes 0.3, and 0.75 becomes 0.8.
        part = part < 0.5f ? part / 0.5f * middle : middle + (part - 0.5f) / 0.5f * (1 - middle);
        return (whole + part) / beats * barSeconds;
    }

    /// <summary>What rings on after the end is heard at the beginning of the next round.</summary>
    void add(float[] sound, float seconds, float level, float pan, float far)
    {
        // Equal power across the pan: -1 is all left, 0 gives each side 0.707, 1 is all right.
        var (toLeft, toRight) = (level * MathF.Cos((pan + 1) * MathF.PI / 4), level * MathF.Sin((pan + 1) * MathF.PI / 4));
        var at = (int)(seconds * Synth.Rate) % left.Length;
        // A loose first note can start before 0, and % keeps the minus sign; it then belongs at
        // the loop's end.
        if (at < 0) at += left.Length;
        foreach (var x in sound)
        {
            left[at] += x * toLeft;
            right[at] += x * toRight;
            room[at] += x * level * far;
            if (++at == left.Length) at = 0;
        }
    }

    /// <summary>
    /// Needs the finished room buffer, so it runs after all players. The first pass drops its
    /// output and only fills the walls' state.
    /// </summary>
    void addRoom(float amount)
    {
        var walls = new Room();
        // The room still sounds from the last round when the music begins again.
        for (var i = Math.Max(0, room.Length - 3 * Synth.Rate); i < room.Length; i++) walls.next(room[i]);
        for (var i = 0; i < room.Length; i++)
        {
            var (l, r) = walls.next(room[i]);
            left[i] += amount * l;
            right[i] += amount * r;
        }
    }
}
