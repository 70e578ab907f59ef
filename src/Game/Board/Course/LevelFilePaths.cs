namespace Cubegrove.Game.Board;

/// <summary>Where level and guide files lie: beside the pictures and sounds, or in the folder in which designers work.</summary>
public static class LevelFilePaths
{
    /// <summary>The game plays the designers' files.</summary>
    public static bool IsEditorMode
    {
        get => RunningGame.Get<Mode>().IsOn;
        set => RunningGame.Get<Mode>().IsOn = value;
    }

    sealed class Mode
    {
        public bool IsOn;
    }

    /// <summary>The folder that holds the game's own.</summary>
    public static string GetProjectDir() => Path.GetDirectoryName(Path.GetFullPath(RunningGame.Current.AssetFolder.TrimEnd('/', '\\')))!;

    public static string GetLevelFileDir() => Path.Join(GetProjectDir(), "LevelFile/");

    /// <summary>Where designers write. Whatever happens, each file is there whole.</summary>
    static DataFolder OwnFolder => new(GetLevelFileDir());

    /// <summary>Designers begin with what the game has. Files of their own stay.</summary>
    public static void FillLevelFolder()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Join(RunningGame.Current.AssetFolder, GamePlay.ResPath_A)))
            if (Path.GetFileName(file) is var name && !OwnFolder.Has(name)) OwnFolder.Replace(name, File.ReadAllBytes(file), isPrecious: false);
    }

    /// <summary>The file of a level, there or not. Both sets of levels share those of events.</summary>
    public static string GetFile(string name, int levelIndex) => GetFile(name, levelIndex < GamePlay.FirstEventLevel ? GamePlay.ResPath : GamePlay.ResPath_A);

    public static string GetFile(string name, string resPath) => Path.Join(GetDir(resPath), $"{name}.bytes");

    public static string GetDir(string resPath) => IsEditorMode ? GetLevelFileDir() : Path.Join(RunningGame.Current.AssetFolder, resPath);

    /// <summary>Writes a designer's file. No: it is said why.</summary>
    /// <param name="name">With its ending.</param>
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

    /// <summary>Names without folder and ending, of files in the level folder and those below it.</summary>
    public static string[] ListNames(string prefix)
    {
        var folder = GetDir(GamePlay.ResPath);
        return !Directory.Exists(folder) ? [] :
            [.. from file in Directory.EnumerateFiles(folder, $"*{prefix}*.bytes", SearchOption.AllDirectories)
                orderby file
                select Path.GetFileNameWithoutExtension(file)];
    }
}
