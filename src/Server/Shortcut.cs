using System.Net;
using Cubegrove.BackendSdk;
namespace Cubegrove.Server;

/// <summary>
/// Leads a game's requests to a server in the same process. The bytes are those of the network, but there is no socket:
/// nobody else can reach the server, and no web server has to be loaded. The first request starts it.
/// </summary>
public sealed class Shortcut(Lazy<GameServer> server) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var bytes = await request.Content!.ReadAsByteArrayAsync(cancel);
        var answer = server.Value.Answer(request.RequestUri!.AbsolutePath[Wire.Root.Length..], bytes);
        return answer == null ? new(HttpStatusCode.BadRequest) : new() { Content = new ByteArrayContent(answer) };
    }
}
