using System.Text;
namespace Cubegrove.Baker;

/// <summary>
/// A folder that a command fills for the game. A file that stays the same is not touched, so nothing after it has to be done again;
/// what is no longer written goes.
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

    /// <summary>The path of a file that belongs to this run's output.</summary>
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

    public void RemoveOthers()
    {
        foreach (var file in Directory.EnumerateFiles(folder))
            if (!files.Contains(System.IO.Path.GetFileName(file))) File.Delete(file);
    }
}
