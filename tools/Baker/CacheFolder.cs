namespace Cubegrove.Baker;

/// <summary>What was made before. Several checkouts and bakers may share the folder: only what nobody has asked for in a long time goes.</summary>
sealed class CacheFolder
{
    static readonly TimeSpan Forgotten = TimeSpan.FromDays(14);

    readonly string folder;

    public CacheFolder(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
    }

    public string Path(string name) => System.IO.Path.Combine(folder, name);

    /// <summary>Two bakers may make the same file at once: each writes its own, and moves it into place.</summary>
    public static void Write(string file, Action<string> write)
    {
        var own = $"{file}.{Guid.NewGuid():n}";
        write(own);
        File.Move(own, file, overwrite: true);
    }

    public static void StillWanted(string file)
    {
        if (File.GetLastWriteTimeUtc(file) < DateTime.UtcNow - Forgotten / 2) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
    }

    public void Tidy()
    {
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastWriteTimeUtc < DateTime.UtcNow - Forgotten) file.Delete();
    }
}
