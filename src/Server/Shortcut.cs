using System.Net;
namespace Cubegrove.Server;

/// <summary>
/// An HTTP handler that passes a game's requests directly to a server in the same process. Without a socket, nobody else
/// can reach the server, and no web server has to be loaded.
/// </summary>
/// <param name="find">
/// Returns the server. Called for each request, so that the first request can start the server, and the next one can try
/// again if that fails.
/// </param>
public sealed class Shortcut(Func<GameServer> find) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var bytes = await request.Content!.ReadAsByteArrayAsync(cancel);
        Reply? answer;
        try { answer = find().Answer(request.RequestUri!.AbsolutePath, request.RequestUri.Query, bytes); }
        catch (Exception error) { throw new HttpRequestException("The server has failed.", error); }
        if (answer == null) return new(HttpStatusCode.BadRequest);
        var response = new HttpResponseMessage { Content = new ByteArrayContent(answer.Body) };
        foreach (var (name, value) in answer.Head) response.Headers.Add(name, value);
        return response;
    }
}
