using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.App;

/// <summary>Finds pictures by the names that tables and servers use. Each picture of another player is fetched from the web once in a run.</summary>
public sealed class IconContainer
{
    readonly Dictionary<string, string> webPictures = [];

    public static IconContainer Instance => RunningGame.Get<IconContainer>();

    static Assets Assets => RunningGame.Current.Assets;

    /// <summary>The name of the picture, if there is one: then whoever asks leaves what it showed.</summary>
    public string? GetIcon(string name) => Assets.Pictures.Has(name) || Assets.Made.Find(name) != null ? name : null;

    public string? GetWebPicture(string address) => webPictures.GetValueOrDefault(address);

    /// <summary>Nothing is kept for nobody, and no picture is replaced by none.</summary>
    public void CacheWebPicture(string address, Pixels? picture)
    {
        if (address == "" || picture == null) return;
        if (webPictures.TryGetValue(address, out var before)) Assets.Made.Release(before);
        webPictures[address] = Assets.Made.Add(picture);
    }
}
