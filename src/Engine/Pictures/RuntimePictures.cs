using System.Numerics;
namespace Cubegrove.Engine.Pictures;

/// <summary>
/// Pictures that are created while the game runs: read from a file, cut out of other pictures, or screenshots. Each has a
/// page of its own. The numbers of these pages follow those of the picture table.
/// </summary>
public sealed class RuntimePictures(int firstPage)
{
    readonly Dictionary<string, PictureInfo> pictures = [];
    int count;

    /// <summary>Pages that the program must still upload to a texture. Pixels is null for a page that must be deleted.</summary>
    public Queue<(int Page, Pixels? Pixels)> Pending { get; } = [];

    /// <summary>Adds a picture and returns its name, which can be used like that of an installed picture.</summary>
    public string Add(Pixels pixels)
    {
        var page = firstPage + count++;
        var name = $"made/{count}";
        var size = new Vector2(pixels.Width, pixels.Height);
        pictures[name] = new(page, new(default, size), default, size / PictureTable.PixelsPerUnit, default, default, default);
        Pending.Enqueue((page, pixels));
        return name;
    }

    public PictureInfo? Find(string name) => pictures.GetValueOrDefault(name);

    /// <summary>Deletes a picture. Nodes that still use its name no longer show it.</summary>
    public void Release(string name)
    {
        if (pictures.Remove(name, out var picture)) Pending.Enqueue((picture.Page, null));
    }
}
