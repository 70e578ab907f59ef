using System.Numerics;
namespace Cubegrove.Engine.Pictures;

/// <summary>
/// Pictures that are created while the game runs: read from a file, cut out of other pictures, or taken of the screen. Each
/// has a page of its own, numbered after the baked pages, until it is released.
/// </summary>
public sealed class RuntimePictures(int firstPage)
{
    readonly Dictionary<string, PictureInfo> pictures = [];
    int made;

    /// <summary>Pages that the program must still upload to a texture or, where Pixels is null, delete.</summary>
    public Queue<(int Page, Pixels? Pixels)> Fresh { get; } = [];

    /// <summary>Adds a picture and returns its name, which can be used like that of a baked picture.</summary>
    public string Add(Pixels pixels)
    {
        var page = firstPage + made++;
        var name = $"made/{made}";
        var size = new Vector2(pixels.Width, pixels.Height);
        pictures[name] = new(page, new(default, size), default, size / PictureTable.PixelsPerUnit, default, default, default);
        Fresh.Enqueue((page, pixels));
        return name;
    }

    public PictureInfo? Find(string name) => pictures.GetValueOrDefault(name);

    /// <summary>Deletes a picture. Nodes that still use its name no longer show it.</summary>
    public void Release(string name)
    {
        if (pictures.Remove(name, out var picture)) Fresh.Enqueue((picture.Page, null));
    }
}
