using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.App;

/// <summary>Where a social service keeps the pictures of its members. The program provides it; without one everybody is seen with a portrait of the game.</summary>
/// <param name="Network">Leads there in another way than over the network.</param>
public sealed record PictureService(Uri Address, Func<HttpMessageHandler>? Network = null)
{
    /// <summary>An id comes from outside: whatever is in it stays within its part of the address.</summary>
    public string AddressOf(string id) => $"{Address.AbsoluteUri.TrimEnd('/')}/{Uri.EscapeDataString(id)}/picture?type=normal";
}

/// <summary>Fetches pictures of people from the web, each once in a run.</summary>
public sealed class WebPictures
{
    const int MostBytes = 1 << 20, MostPixels = 1024;

    static readonly TimeSpan timeLimit = TimeSpan.FromSeconds(15);

    readonly PictureService? service = RunningGame.ProvidedOrNone<PictureService>();
    readonly Lazy<HttpClient> client;

    public WebPictures() => client = new(() => new(service!.Network?.Invoke() ?? new SocketsHttpHandler()) { MaxResponseContentBufferSize = MostBytes, Timeout = timeLimit });

    public static WebPictures Instance => RunningGame.Get<WebPictures>();

    /// <summary>The name of the picture; none, if there is no service, or if what it sends is no picture of a usual size.</summary>
    public async Task<string?> Fetch(string id, CancellationToken unwanted)
    {
        if (service == null || id == "") return null;
        var address = service.AddressOf(id);
        if (IconContainer.Instance.GetWebPicture(address) is { } known) return known;
        try
        {
            var bytes = await client.Value.GetByteArrayAsync(address, unwanted);
            if (Pixels.Read(bytes, MostPixels) is not { } picture) return null;
            IconContainer.Instance.CacheWebPicture(address, picture);
            return IconContainer.Instance.GetWebPicture(address);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException) { return null; }
    }
}

/// <summary>Shows somebody's picture from the web in place of a portrait, as soon as it is there.</summary>
public sealed class WebPicture : Behaviour
{
    CancellationTokenSource? asking;

    /// <summary>Whoever was asked for before is not wanted any more. Until the answer comes, and without one, it stays as it is.</summary>
    public async void Show(string id)
    {
        Forget();
        var mine = asking = new();
        if (await WebPictures.Instance.Fetch(id, mine.Token) is { } picture && mine == asking && !Destroyed) ((Picture)Node).Image = picture;
    }

    public void Forget()
    {
        asking?.Cancel();
        asking = null;
    }

    protected override void OnHidden() => Forget();
}
