using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.App;

/// <summary>
/// Finds pictures by the names that tables and servers use: those that were drawn, and those that the game made itself.
/// Each picture of another player is fetched from the web once in a run.
/// </summary>
public sealed class IconContainer
{
    readonly Dictionary<string, string?> icons = [], webPictures = [];

    public static IconContainer Instance => RunningGame.Get<IconContainer>();

    static Assets Assets => RunningGame.Current.Assets;

    /// <summary>The name of the picture, if there is one: else whoever asks leaves what it showed.</summary>
    public string? GetIcon(string name) =>
        icons.TryGetValue(name, out var made) ? made : Assets.Pictures.Has(name) || Assets.Made.Find(name) != null ? name : null;

    /// <summary>From now on the name means this picture, or none.</summary>
    public void CacheIcon(string name, Pixels? picture)
    {
        if (name != "") Keep(icons, name, picture);
    }

    /// <summary>For developers: takes in a PNG file from anywhere, under its name up to the first dot.</summary>
    public void LoadLocalPicture(string path) => CacheIcon(Path.GetFileName(path).Split('.')[0], Pixels.Read(File.ReadAllBytes(path)));

    public string? GetWebPicture(string address) => webPictures.GetValueOrDefault(address);

    /// <summary>Nothing is kept for nobody, and no picture is replaced by none.</summary>
    public void CacheWebPicture(string address, Pixels? picture)
    {
        if (address != "" && picture != null) Keep(webPictures, address, picture);
    }

    static void Keep(Dictionary<string, string?> pictures, string name, Pixels? picture)
    {
        if (pictures.GetValueOrDefault(name) is { } before) Assets.Made.Release(before);
        pictures[name] = picture == null ? null : Assets.Made.Add(picture);
    }
}
