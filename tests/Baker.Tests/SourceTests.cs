namespace Cubegrove.Baker.Tests;

/// <summary>Base class for tests that write source files into a temporary folder and bake them.</summary>
public abstract class SourceTests : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("sources").FullName;

    protected string Baked => Path.Combine(folder, "baked");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    protected string Write(string name, string text)
    {
        var file = Path.Combine(folder, name);
        File.WriteAllText(file, text);
        return file;
    }
}
