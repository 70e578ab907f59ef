using System.Numerics;
namespace Cubegrove.Engine.Pictures;

/// <summary>
/// Pictures that the game makes while it runs: read from a file, cut out of others, taken of itself.
/// Each has a page of its own, behind those that were baked, until it is released.
/// </summary>
public sealed class MadePictures(int firstPage)
{
    readonly Dictionary<string, PictureInfo> pictures = [];
    int made;

    /// <summary>What a program with a screen still has to take in, or, without pixels, to give up.</summary>
    public Queue<(int Page, Pixels? Pixels)> Fresh { get; } = [];

    /// <summary>Gives the name under which it is shown.</summary>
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

    /// <summary>Whatever still shows it shows nothing.</summary>
    public void Release(string name)
    {
        if (pictures.Remove(name, out var picture)) Fresh.Enqueue((picture.Page, null));
    }
}
