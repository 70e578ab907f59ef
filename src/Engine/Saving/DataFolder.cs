namespace Cubegrove.Engine.Saving;

/// <summary>
/// Stores whole files next to the saved game: copies of server answers, rankings, pictures. Names can contain folders, but
/// can't lead out of the data folder.
/// </summary>
public sealed class DataFolder(string path)
{
    readonly string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));

    public bool Has(string name) => File.Exists(PathOf(name));

    /// <summary>Returns the content of a file, or null if it doesn't exist.</summary>
    public byte[]? Read(string name) => PathOf(name) is var file && File.Exists(file) ? File.ReadAllBytes(file) : null;

    /// <summary>
    /// Writes a file. The new content goes to a temporary file that then replaces the old one, so that a complete file
    /// exists at any time.
    /// </summary>
    /// <param name="flushToDisk">
    /// True to wait until the disk has written the data, which takes longer than a frame. Not needed for files that can be
    /// downloaded again.
    /// </param>
    public void Replace(string name, ReadOnlySpan<byte> content, bool flushToDisk = true)
    {
        var file = PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var temporary = File.Create(file + ".new"))
        {
            temporary.Write(content);
            temporary.Flush(flushToDisk: flushToDisk);
        }
        File.Move(file + ".new", file, overwrite: true);
    }

    public void Delete(string name)
    {
        if (Has(name)) File.Delete(PathOf(name));
    }

    string PathOf(string name)
    {
        var file = Path.GetFullPath(Path.Join(root, name));
        return file.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? file
            : throw new ArgumentException($"\"{name}\" leads out of the data folder.");
    }
}
