using System.Net;
namespace Cubegrove.Server;

/// <summary>
/// Leads a game's requests to a server in the same process. The bytes are those of the network, but there is no socket:
/// nobody else can reach the server, and no web server has to be loaded.
/// </summary>
/// <param name="find">Is asked with each request, so that the first one can start the server, and the next one try again.</param>
public sealed class Shortcut(Func<GameServer> find) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var bytes = await request.Content!.ReadAsByteArrayAsync(cancel);
        if (find().Answer(request.RequestUri!.AbsolutePath, request.RequestUri.Query, bytes) is not { } answer) return new(HttpStatusCode.BadRequest);
        var response = new HttpResponseMessage { Content = new ByteArrayContent(answer.Body) };
        foreach (var (name, value) in answer.Head) response.Headers.Add(name, value);
        return response;
    }
}
