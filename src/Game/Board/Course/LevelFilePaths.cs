using System.Globalization;
namespace Cubegrove.Game.Board;

/// <summary>Paths of level and guide files: in the assets of the game, or in the folder where designers edit them.</summary>
public static class LevelFilePaths
{
    /// <summary>True if the game uses the designers' files.</summary>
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

    public static string GetLevelFileDir() => Path.Join(GetProjectDir(), "LevelFile/");

    /// <summary>The designers' folder. Files are replaced as a whole, so that a crash can't leave a damaged one.</summary>
    static DataFolder OwnFolder => new(GetLevelFileDir());

    /// <summary>Copies the game's levels to the designers' folder. Existing files are kept.</summary>
    public static void FillLevelFolder()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Join(RunningGame.Current.AssetFolder, GamePlay.ResPath_A)))
            if (Path.GetFileName(file) is var name && !OwnFolder.Has(name))
                OwnFolder.Replace(name, File.ReadAllBytes(file), isPrecious: false);
    }

    /// <summary>Returns the path of a level file, whether or not it exists. Both sets of levels share the levels of events.</summary>
    public static string GetFile(string name, int levelIndex) =>
        GetFile(name, levelIndex < GamePlay.FirstEventLevel ? GamePlay.ResPath : GamePlay.ResPath_A);

    public static string GetFile(string name, string resPath) => Path.Join(GetDir(resPath), $"{name}.bytes");

    public static string GetDir(string resPath) =>
        IsEditorMode ? GetLevelFileDir() : Path.Join(RunningGame.Current.AssetFolder, resPath);

    /// <summary>Saves a file in the designers' folder. If this fails, shows the reason and returns false.</summary>
    /// <param name="name">File name with extension.</param>
    public static bool Save(string name, Func<byte[]> content)
    {
        try
        {
            OwnFolder.Replace(name, content());
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            SimpleInfoTipWindow.Say($"{name}：{error.Message}");
            return false;
        }
    }

    /// <summary>Returns true if the name is that of a timed level, which has a time limit instead of a number of moves.</summary>
    public static bool IsTimedLevel(string name) =>
        int.TryParse(name.Replace("zvq_level_", ""), CultureInfo.InvariantCulture, out var number) && number >= FirstTimedLevel;

    /// <summary>Returns the names of all level files that contain <paramref name="prefix"/>, without folder and extension.</summary>
    public static string[] ListNames(string prefix)
    {
        var folder = GetDir(GamePlay.ResPath);
        return !Directory.Exists(folder) ? [] :
            [.. from file in Directory.EnumerateFiles(folder, $"*{prefix}*.bytes", SearchOption.AllDirectories)
                orderby file
                select Path.GetFileNameWithoutExtension(file)];
    }
}
