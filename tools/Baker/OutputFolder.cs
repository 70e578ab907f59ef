using System.Text;
namespace Cubegrove.Baker;

/// <summary>
/// An output folder of a command. Unchanged files are not written again, so that later build steps can be skipped; files
/// that are no longer written are deleted.
/// </summary>
sealed class OutputFolder
{
    readonly string folder;
    readonly HashSet<string> files = [];

    public OutputFolder(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
    }

    /// <summary>Returns the path of a file and marks it as part of this run's output.</summary>
    public string Path(string name)
    {
        files.Add(name);
        return System.IO.Path.Combine(folder, name);
    }

    public void Write(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    public void Write(string name, byte[] content)
    {
        var file = Path(name);
        if (!File.Exists(file) || !content.AsSpan().SequenceEqual(File.ReadAllBytes(file))) File.WriteAllBytes(file, content);
    }

    /// <summary>Deletes all files that are not part of this run's output.</summary>
    public void RemoveOthers()
    {
        foreach (var file in Directory.EnumerateFiles(folder))
            if (!files.Contains(System.IO.Path.GetFileName(file))) File.Delete(file);
    }
}
