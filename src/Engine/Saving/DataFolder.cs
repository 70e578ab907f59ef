namespace Cubegrove.Engine.Saving;

/// <summary>
/// Files that the game writes beside its store: copies of server answers, rankings, pictures. They are read and written whole.
/// A name may hold folders, but never leads out of this one.
/// </summary>
public sealed class DataFolder(string path)
{
    readonly string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));

    public bool Has(string name) => File.Exists(PathOf(name));

    /// <summary>None if there is no such file.</summary>
    public byte[]? Read(string name) => PathOf(name) is var file && File.Exists(file) ? File.ReadAllBytes(file) : null;

    /// <summary>The new file is written beside the old one and then takes its place: whatever happens, one of them is there, and whole.</summary>
    /// <param name="isPrecious">Waits for the disk. What can be had again needs not: that takes longer than a frame.</param>
    public void Replace(string name, ReadOnlySpan<byte> content, bool isPrecious = true)
    {
        var file = PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var beside = File.Create(file + ".new"))
        {
            beside.Write(content);
            beside.Flush(flushToDisk: isPrecious);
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
