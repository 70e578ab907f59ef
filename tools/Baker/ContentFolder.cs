namespace Cubegrove.Baker;

static class ContentFolder
{
    /// <summary>Looks for the content folder in the current directory and those above it, and returns its path.</summary>
    public static string Find()
    {
        for (var folder = new DirectoryInfo("."); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "content/Content.csproj"))) return Path.Combine(folder.FullName, "content");
        throw new DirectoryNotFoundException("There is no content/Content.csproj here or further up.");
    }
}
