using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
namespace Cubegrove.Baker.Fonts;

/// <summary>
/// Extracts the game's font files from a package that contains them. Inter is licensed under the SIL Open Font License 1.1.
/// </summary>
static class InterFontFiles
{
    static readonly string[] Wanted = ["Inter-Medium.ttf", "Inter-Bold.ttf"];

    public static int Extract(string package, string output)
    {
        var library = Directory.EnumerateFiles(package, "Avalonia.Fonts.Inter.dll", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal).First();
        var folder = new OutputFolder(output);
        var found = Resources(library).Where(resource => Wanted.Contains(Path.GetFileName(resource.Name))).ToArray();
        foreach (var (name, content) in found) folder.Write(Path.GetFileName(name), content);
        folder.RemoveOthers();
        if (found.Length == Wanted.Length) return 0;

        Console.Error.WriteLine($"{library}: error FONT: only {found.Length} of {string.Join(", ", Wanted)}");
        return 1;
    }

    /// <summary>Returns all files in the library's resource, which begins with an index (name, position and size of each file).</summary>
    static IEnumerable<(string Name, byte[] Content)> Resources(string library)
    {
        var packed = Packed(library);
        using var index = new BinaryReader(new MemoryStream(packed));
        var start = 4 + index.ReadInt32();
        index.ReadInt32();                                   // the format's version
        for (var left = index.ReadInt32(); left > 0; left--)
        {
            var name = index.ReadString();
            int place = start + index.ReadInt32(), size = index.ReadInt32();
            yield return (name, packed[place..(place + size)]);
        }
    }

    static byte[] Packed(string library)
    {
        using var file = new PEReader(File.OpenRead(library));
        var metadata = file.GetMetadataReader();
        var resource = metadata.ManifestResources.Select(metadata.GetManifestResource)
            .First(resource => metadata.GetString(resource.Name) == "!AvaloniaResources");
        var section = file.GetSectionData(file.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
        var size = section.GetReader((int)resource.Offset, 4).ReadInt32();
        return [.. section.GetContent((int)resource.Offset + 4, size)];
    }
}
