namespace Cubegrove.Baker;

static class ContentFolder
{
    /// <summary>In this folder or one around it.</summary>
    public static string Find()
    {
        for (var folder = new DirectoryInfo("."); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "content/Content.csproj"))) return Path.Combine(folder.FullName, "content");
        throw new DirectoryNotFoundException("There is no content/Content.csproj here or further up.");
    }
}
