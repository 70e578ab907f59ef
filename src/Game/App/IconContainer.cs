using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.App;

/// <summary>
/// Finds pictures by the names that data files and servers use. Besides the pictures installed with the game it contains those that the
/// game has created or downloaded, which are kept until the program ends.
/// </summary>
public sealed class IconContainer
{
    readonly Dictionary<string, string?> icons = [], webPictures = [];

    public static IconContainer Instance => RunningGame.Get<IconContainer>();

    static Assets Assets => RunningGame.Current.Assets;

    /// <summary>Returns the name with which the picture can be drawn, or null if there is none.</summary>
    public string? GetIcon(string name)
    {
        if (icons.TryGetValue(name, out var created)) return created;
        return Assets.Pictures.Has(name) || Assets.RuntimePictures.Find(name) != null ? name : null;
    }

    /// <summary>Stores a picture under a name in place of an earlier one. With null, there is no picture of this name any more.</summary>
    public void CacheIcon(string name, Pixels? picture)
    {
        if (name != "") Store(icons, name, picture);
    }

    /// <summary>For developers: loads a PNG file from any folder. Its name is the file name up to the first dot.</summary>
    public void LoadLocalPicture(string path) => CacheIcon(Path.GetFileName(path).Split('.')[0], Pixels.Read(File.ReadAllBytes(path)));

    public string? GetWebPicture(string address) => webPictures.GetValueOrDefault(address);

    /// <summary>Stores a downloaded picture. Null is ignored, so that an earlier picture is kept if a download fails.</summary>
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
