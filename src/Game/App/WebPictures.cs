using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.App;

/// <summary>Social service that stores its members' pictures. Without it, players are shown with portraits of the game.</summary>
/// <param name="Network">Creates a handler for the requests, to replace the network in tests.</param>
public sealed record PictureService(Uri Address, Func<HttpMessageHandler>? Network = null)
{
    /// <summary>Address of a member's picture. The id is escaped, because it comes from outside.</summary>
    public string AddressOf(string id) => $"{Address.AbsoluteUri.TrimEnd('/')}/{Uri.EscapeDataString(id)}/picture?type=normal";
}

/// <summary>Downloads pictures of players. Each is only downloaded once until the program ends.</summary>
public sealed class WebPictures
{
    const int MaxBytes = 1 << 20, MaxSize = 1024;

    static readonly TimeSpan timeLimit = TimeSpan.FromSeconds(15);

    readonly PictureService? service = RunningGame.ProvidedOrNone<PictureService>();
    readonly Lazy<HttpClient> client;

    public WebPictures() => client = new(() => new(service!.Network?.Invoke() ?? new SocketsHttpHandler())
    {
        MaxResponseContentBufferSize = MaxBytes,
        Timeout = timeLimit,
    });

    public static WebPictures Instance => RunningGame.Get<WebPictures>();

    /// <summary>Downloads a picture and returns the name with which it can be drawn; null if that is not possible.</summary>
    public async Task<string?> Fetch(string id, CancellationToken cancellation)
    {
        if (service == null || id == "") return null;
        var address = service.AddressOf(id);
        if (IconContainer.Instance.GetWebPicture(address) is { } known) return known;
        try
        {
            var bytes = await client.Value.GetByteArrayAsync(address, cancellation);
            if (Pixels.Read(bytes, MaxSize) is not { } picture) return null;
            // another node may have downloaded the same picture meanwhile; replacing it would delete the one that this node shows
            if (IconContainer.Instance.GetWebPicture(address) == null) IconContainer.Instance.CacheWebPicture(address, picture);
            return IconContainer.Instance.GetWebPicture(address);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException) { return null; }
    }
}

/// <summary>Replaces a portrait by the player's picture from the web, as soon as it is downloaded.</summary>
public sealed class WebPicture : Behaviour
{
    CancellationTokenSource? download;

    /// <summary>
    /// Begins to download a player's picture, and cancels an earlier download. Until the picture arrives, the node keeps its old one.
    /// </summary>
    public async void Show(string id)
    {
        Cancel();
        var current = download = new();
        var picture = await WebPictures.Instance.Fetch(id, current.Token);
        if (picture != null && current == download && !Destroyed) ((Picture)Node).Image = picture;
    }

    public void Cancel()
    {
        download?.Cancel();
        download = null;
    }

    protected override void OnHidden() => Cancel();
}
