using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.App;

/// <summary>
/// Finds drawn pictures, and those created at run time, by the names that tables and servers use.
/// Pictures of other players are downloaded once per run.
/// </summary>
public sealed class IconContainer
{
    readonly Dictionary<string, string?> icons = [], webPictures = [];

    public static IconContainer Instance => RunningGame.Get<IconContainer>();

    static Assets Assets => RunningGame.Current.Assets;

    /// <summary>Name under which the picture can be drawn, or null. Callers then keep the picture that they show.</summary>
    public string? GetIcon(string name) =>
        icons.TryGetValue(name, out var made) ? made : Assets.Pictures.Has(name) || Assets.RuntimePictures.Find(name) != null ? name : null;

    /// <summary>Assigns a picture to a name, or none. Replaces an earlier one.</summary>
    public void CacheIcon(string name, Pixels? picture)
    {
        if (name != "") Store(icons, name, picture);
    }

    /// <summary>For developers: loads a PNG file from any folder. Its name is the file name up to the first dot.</summary>
    public void LoadLocalPicture(string path) => CacheIcon(Path.GetFileName(path).Split('.')[0], Pixels.Read(File.ReadAllBytes(path)));

    public string? GetWebPicture(string address) => webPictures.GetValueOrDefault(address);

    /// <summary>Stores a downloaded picture. Ignores an empty address, and a missing picture, so that an earlier one is kept.</summary>
    public void CacheWebPicture(string address, Pixels? picture)
    {
        if (address != "" && picture != null) Store(webPictures, address, picture);
    }

    static void Store(Dictionary<string, string?> pictures, string name, Pixels? picture)
    {
        if (pictures.GetValueOrDefault(name) is { } before) Assets.RuntimePictures.Release(before);
        pictures[name] = picture == null ? null : Assets.RuntimePictures.Add(picture);
    }
}
