using Assets.Lib.file;

namespace Bench;

/// <summary>A copy of somebody's saved game in a folder of its own, so that playing on changes nothing for him.</summary>
sealed class SavedGame : IDisposable
{
    public SavedGame(string save) => File.Copy(save, Path.Combine(Folder, "ud.ccd"));

    public string Folder { get; } = Directory.CreateTempSubdirectory("ashbow-bench").FullName;

    /// <summary>The real game that loads it, without a window.</summary>
    public World start(IContent content)
    {
        var world = new World { DataFolder = Folder };
        world.Resources.Content = content;
        StorageFiles.folder = Folder;
        _ = (Settings.Inst, Assets.S.play.Bhv.Inst);      // the scenes are found once their assembly is there
        world.Scenes.load("load_user");
        world.frame(0);
        return world;
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
