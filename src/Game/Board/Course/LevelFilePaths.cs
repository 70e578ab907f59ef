using System.Globalization;
namespace Cubegrove.Game.Board;

/// <summary>Paths of level and guide files: in the assets of the game, or in the folder in which the level editor saves them.</summary>
public static class LevelFilePaths
{
    /// <summary>True if the game reads the files of the level editor instead of its own.</summary>
    public static bool IsEditorMode
    {
        get => RunningGame.Get<Mode>().IsOn;
        set => RunningGame.Get<Mode>().IsOn = value;
    }

    sealed class Mode
    {
        public bool IsOn;
    }

    /// <summary>Number of the first timed level in the names of the files.</summary>
    const int FirstTimedLevel = 21001;

    /// <summary>Returns the parent of the asset folder.</summary>
    public static string GetProjectDir() => Path.GetDirectoryName(Path.GetFullPath(RunningGame.Current.AssetFolder.TrimEnd('/', '\\')))!;

    /// <summary>Returns the folder of the level editor.</summary>
    public static string GetLevelFileDir() => Path.Join(GetProjectDir(), "LevelFile/");

    /// <summary>The folder of the level editor. Files are replaced as a whole, so that a crash can't leave a damaged one.</summary>
    static DataFolder EditorFolder => new(GetLevelFileDir());

    /// <summary>Copies the game's levels to the folder of the level editor. Files that exist there are kept.</summary>
    public static void FillLevelFolder()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Join(RunningGame.Current.AssetFolder, GamePlay.ResPath_A)))
            if (Path.GetFileName(file) is var name && !EditorFolder.Has(name))
                EditorFolder.Replace(name, File.ReadAllBytes(file), flushToDisk: false);
    }

    /// <summary>
    /// Returns the path of a level file, whether or not it exists. It depends on the player's test group, but not from
    /// <see cref="GamePlay.FirstSharedLevel"/> on.
    /// </summary>
    public static string GetFile(string name, int levelIndex) =>
        GetFile(name, levelIndex < GamePlay.FirstSharedLevel ? GamePlay.ResPath : GamePlay.ResPath_A);

    public static string GetFile(string name, string resPath) => Path.Join(GetDir(resPath), $"{name}.bytes");

    public static string GetDir(string resPath) =>
        IsEditorMode ? GetLevelFileDir() : Path.Join(RunningGame.Current.AssetFolder, resPath);

    /// <summary>Saves a file in the folder of the level editor. If this fails, shows the reason and returns false.</summary>
    /// <param name="name">File name with extension.</param>
    public static bool Save(string name, Func<byte[]> content)
    {
        try
        {
            EditorFolder.Replace(name, content());
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            SimpleInfoTipWindow.ShowText($"{name}：{error.Message}");
            return false;
        }
    }

    /// <summary>Returns true if the name is that of a timed level, which has a time limit instead of a number of moves.</summary>
    public static bool IsTimedLevel(string name) =>
        int.TryParse(name.Replace("zvq_level_", ""), CultureInfo.InvariantCulture, out var number) && number >= FirstTimedLevel;

    /// <summary>Returns the names, without extension, of all files for the player's test group whose name contains a text.</summary>
    public static string[] ListNames(string text)
    {
        var folder = GetDir(GamePlay.ResPath);
        return !Directory.Exists(folder) ? [] :
            [.. from file in Directory.EnumerateFiles(folder, $"*{text}*.bytes", SearchOption.AllDirectories)
                orderby file
                select Path.GetFileNameWithoutExtension(file)];
    }
}
