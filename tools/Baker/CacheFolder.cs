namespace Cubegrove.Baker;

/// <summary>
/// A folder with the results of earlier runs. It can be shared by several checkouts and running bakers, so only files that
/// nobody has used for long are deleted.
/// </summary>
sealed class CacheFolder
{
    static readonly TimeSpan KeptFor = TimeSpan.FromDays(14);

    readonly string folder;

    public CacheFolder(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
    }

    public string Path(string name) => System.IO.Path.Combine(folder, name);

    /// <summary>
    /// Writes a file. Two bakers can write the same one at once, so each writes to a temporary file and then moves it into
    /// place.
    /// </summary>
    public static void Write(string file, Action<string> write)
    {
        var temporary = $"{file}.{Guid.NewGuid():n}";
        write(temporary);
        File.Move(temporary, file, overwrite: true);
    }

    /// <summary>Marks a file as used, so that it is not deleted soon.</summary>
    public static void MarkAsUsed(string file)
    {
        if (File.GetLastWriteTimeUtc(file) < DateTime.UtcNow - KeptFor / 2) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
    }

    /// <summary>Deletes the files that have not been used for long.</summary>
    public void Tidy()
    {
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastWriteTimeUtc < DateTime.UtcNow - KeptFor) file.Delete();
    }
}
