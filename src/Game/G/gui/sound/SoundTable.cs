using Assets.data.table;
using Assets.Lib.sound;

namespace Assets.G.gui.sound;

/// <summary>Makes all sounds known to the <see cref="SoundManager"/> when the program starts.</summary>
public static class SoundTable
{
    public static void registerUiSounds()
    {
        for (var id = UISoundID.none + 1; id < UISoundID.max; id++) SoundManager.Inst.addUiGroup((int)id, ResNames.interfaceSounds + id);
    }

    public static void registerSoundEffects()
    {
        foreach (var row in GameTableRegistry.Inst.d240.rows)
            if (SoundManager.Inst.addFxGroup(row.id, row.soundName) is { } group && row.clips != "") group.addTags(row.clips);
    }
}
