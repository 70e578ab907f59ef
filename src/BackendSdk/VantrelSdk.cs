using System.Net.Http.Headers;
namespace Cubegrove.BackendSdk;

/// <summary>
/// Client of the game's servers. Each operation sends one request. It returns the server's answer, or null if there is none or it
/// is invalid. In a game, the code after an "await" runs in a later frame of that game.
/// </summary>
/// <param name="log">Called with log messages, on the thread that makes the request.</param>
/// <param name="network">Creates a handler for the requests if they are not sent over the network.</param>
public sealed partial class VantrelSdk(SdkConfig config, Action<string> log, Func<HttpMessageHandler>? network = null) : IDisposable
{
    /// <summary>
    /// Runs the code after an "await" in a later frame even if the answer is already there. Otherwise a quick answer could be handled
    /// before an earlier one.
    /// </summary>
    const ConfigureAwaitOptions InLaterFrame = ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding;

    readonly Lazy<HttpClient> client = new(() => new(network?.Invoke() ?? new SocketsHttpHandler())
    {
        BaseAddress = new(config.Server, Wire.Root),
        MaxResponseContentBufferSize = Wire.MostBytes,
        Timeout = Timeout.InfiniteTimeSpan,                  // each request has its own limit
    });

    /// <summary>Writes the server's address and the client's settings to the log.</summary>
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

    /// <summary>Checks the required texts and sends a request.</summary>
    /// <param name="record">Name of the request and its answer in the log.</param>
    /// <param name="required">Texts that must not be empty, with their names for the log.</param>
    /// <param name="values">Values to send after the project's name, in this order.</param>
    async Task<Answer<T>?> Ask<T>(
        string record, string path, (string Name, string Text)[] required, object[] values, Func<WireReader, Answer<T>> read)
    {
        foreach (var (name, text) in required)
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
            // runs on another thread, because the first request loads much code, which would delay a frame
            if (await Task.Run(() => Post(path, request)).ConfigureAwait(InLaterFrame) is not { } answer) return null;
            log($"### Res_{record} Deserialize");
            return read(new(answer));
        }
        catch (Exception error)
        {
            log($"### Network is disable:{error}");
            return null;
        }
    }

    /// <summary>
    /// Sends a form to the older service, which has the same address. Returns its answer, or null if the service fails.
    /// </summary>
    /// <param name="path">Path including the query string.</param>
    public async Task<string?> PostForm(string path, params (string Name, string Value)[] fields)
    {
        try
        {
            var posted = Task.Run(async () =>
            {
                using var limit = new CancellationTokenSource(config.TimeLimit);
                using var form = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value)));
                using var response = (await client.Value.PostAsync(path, form, limit.Token)).EnsureSuccessStatusCode();
                return await response.Content.ReadAsStringAsync(limit.Token);
            });
            return await posted.ConfigureAwait(InLaterFrame);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            log($"CloudData:{error.Message}");
            return null;
        }
    }

    /// <summary>Sends a request; returns the body of the answer, or null if the server refused the request.</summary>
    async Task<byte[]?> Post(string path, byte[] request)
    {
        using var limit = new CancellationTokenSource(config.TimeLimit);
        using var body = new ByteArrayContent(Wire.Scramble(request)) { Headers = { ContentType = new(Wire.ContentType) } };
        using var response = await client.Value.PostAsync(path, body, limit.Token);
        return response.IsSuccessStatusCode ? Wire.Scramble(await response.Content.ReadAsByteArrayAsync(limit.Token)) : null;
    }
}
