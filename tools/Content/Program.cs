/*
 * Packs the game's content from a folder of sources, or inspects a finished pack, depending on the
 * shape of the arguments. Packing hands the list of steps and the Sources to one Packer; the other
 * commands open the target as PackedContent and pass it to ContactSheet or Hearing. The exit code
 * is 0 on success, 1 when packing reported errors and 2 when no pattern fits.
 */
using System.Diagnostics;
using System.Globalization;
using Content;
using Content.Art;
using Content.Fonts;
using Content.Packing;
using Content.Sounds;
using Content.Tables;

// What the game is made of, the slowest first. A new kind of content is one more class here.
IStep[] steps =
[
    new SceneryStep(),
    new SoundStep(),
    new FigureStep(),
    new CompanionStep(),
    new EffectStep(),
    new PictureStep(),
    new BowStep(),
    new KitStep(),
    new PortraitStep(),
    new IconStep(),
    new TableStep(),
    new FontStep(),
];

switch (args)
{
    // Any two arguments land here, since each command below needs at least three.
    case [var sources, var target]:
        var watch = Stopwatch.StartNew();
        var result = new Packer(new Sources(sources), target).pack(steps);
        foreach (var error in result.Errors) Console.Error.WriteLine(error);
        if (result.Errors.Count > 0) return 1;
        Console.WriteLine($"content: {result.Packed} of {result.Pieces} pieces packed anew, {watch.ElapsedMilliseconds} ms");
        return 0;
    case ["overview", var target, var file]:
        using (var content = new PackedContent(target)) Console.WriteLine($"{ContactSheet.writeOverview(content, file)} pictures");
        return 0;
    // Zoom counts only if exactly one argument follows the file, else it is 1. The invariant
    // culture reads "1.5" alike on every machine.
    case ["look", var target, var start, var file, .. var zoom]:
        using (var content = new PackedContent(target))
            Console.WriteLine($"{ContactSheet.write(content, start, file, zoom is [var z] ? float.Parse(z, CultureInfo.InvariantCulture) : 1)} pictures");
        return 0;
    case ["hear", var target, var start, .. var picture]:
        using (var content = new PackedContent(target))
        {
            Hearing.measure(content, start, Console.Out);
            // The table is written in any case; the picture needs a file name, and its scale falls
            // back to 200 pixels a second.
            if (picture is [var file, .. var scale]) Hearing.draw(content, start, file, scale is [var s] ? float.Parse(s, CultureInfo.InvariantCulture) : 200);
        }
        return 0;
    default:
        Console.Error.WriteLine("""
            usage: Content SOURCES TARGET                     packs what changed
                   Content overview TARGET FILE.jpg           one small picture of everything that is drawn
                   Content look TARGET PATH FILE.png [ZOOM]   shows all pictures whose path begins with PATH
                   Content hear TARGET PATH [FILE.png [N]]    measures all sounds whose path begins with PATH; draws their tones, N pixels a second
            """);
        return 2;
}
