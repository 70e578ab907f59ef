using System.Net.Http.Headers;
namespace Cubegrove.BackendSdk;

/// <summary>
/// The client of the game's servers. Every operation is one attempt: it ends with what the server has answered,
/// or with nothing if no usable answer came. Who awaits it in a game goes on in a later step of that game.
/// </summary>
/// <param name="log">Is told what happens, on the thread that has asked.</param>
/// <param name="network">Leads to the server in another way than over the network.</param>
public sealed partial class VantrelSdk(SdkConfig config, Action<string> log, Func<HttpMessageHandler>? network = null) : IDisposable
{
    readonly Lazy<HttpClient> client = new(() => new(network?.Invoke() ?? new SocketsHttpHandler())
    {
        BaseAddress = new(config.Server, Wire.Root),
        MaxResponseContentBufferSize = Wire.MostBytes,
        Timeout = Timeout.InfiniteTimeSpan,                  // each request has its own limit: a client that has sent one refuses another
    });

    /// <summary>Where it asks, and as what.</summary>
    public void PrintInfo()
    {
        log($"### Request url:{new Uri(config.Server, Wire.Root)}");
        log($"### Project id:{config.ProjectId}");
        log($"### Game version:{config.Version}");
        log($"### Language:{config.Language}");
        log($"### PlatformID:{config.PlatformId};ChannelID:{config.ChannelId};UserCategory:{config.UserCategory}");
    }

    public void Dispose()
    {
        if (client.IsValueCreated) client.Value.Dispose();
    }

    /// <summary>One row of the table of operations.</summary>
    /// <param name="record">What the log calls request and answer.</param>
    /// <param name="needed">Texts without which nothing is sent, with what the log calls them.</param>
    /// <param name="values">What is sent after the name of the project, in this order.</param>
    async Task<Answer<T>?> Ask<T>(string record, string path, (string Name, string Text)[] needed, object[] values, Func<WireReader, Answer<T>> read)
    {
        foreach (var (name, text) in needed)
            if (string.IsNullOrEmpty(text))
            {
                log($"### {name} could not to be null or empty string");
                return null;
            }
        return await Send(record, path, [config.ProjectId, .. values], read);
    }

    async Task<Answer<T>?> Send<T>(string record, string path, object[] values, Func<WireReader, Answer<T>> read)
    {
        log($"### Req_{record} Serialize");
        var request = Wire.Write(values);
        try
        {
            // beside the game: the first request loads much code, and no frame must wait for that
            if (await Task.Run(() => Post(path, request)) is not { } answer) return null;
            log($"### Res_{record} Deserialize");
            return read(new(answer));
        }
        catch (Exception error)
        {
            log($"### Network is disable:{error}");
            return null;
        }
    }

    /// <summary>The older service, at the same address, takes plain forms. Nothing, if it can't be reached or doesn't want to answer.</summary>
    /// <param name="path">With what follows the question mark.</param>
    public async Task<string?> PostForm(string path, params (string Name, string Value)[] fields)
    {
        try
        {
            return await Task.Run(async () =>
            {
                using var limit = new CancellationTokenSource(config.TimeLimit);
                using var form = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value)));
                using var response = (await client.Value.PostAsync(path, form, limit.Token)).EnsureSuccessStatusCode();
                return await response.Content.ReadAsStringAsync(limit.Token);
            });
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            log($"CloudData:{error.Message}");
            return null;
        }
    }

    /// <summary>The whole answer; none if the server refused to give one.</summary>
    async Task<byte[]?> Post(string path, byte[] request)
    {
        using var limit = new CancellationTokenSource(config.TimeLimit);
        using var body = new ByteArrayContent(Wire.Scramble(request)) { Headers = { ContentType = new MediaTypeHeaderValue(Wire.ContentType) } };
        using var response = await client.Value.PostAsync(path, body, limit.Token);
        return response.IsSuccessStatusCode ? Wire.Scramble(await response.Content.ReadAsByteArrayAsync(limit.Token)) : null;
    }
}
