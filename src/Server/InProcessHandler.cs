using System.Net;
namespace Cubegrove.Server;

/// <summary>
/// Passes a game's requests directly to a server in the same process, instead of sending them over the network. Nobody else can
/// reach that server, and no web server has to be loaded.
/// </summary>
/// <param name="find">
/// Returns the server. Called for each request: the first one can start the server, and if that fails, the next one can try
/// again.
/// </param>
public sealed class InProcessHandler(Func<GameServer> find) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var bytes = await request.Content!.ReadAsByteArrayAsync(cancel);
        Reply? answer;
        try { answer = find().Answer(request.RequestUri!.AbsolutePath, request.RequestUri.Query, bytes); }
        catch (Exception error) { throw new HttpRequestException("The server has failed.", error); }
        if (answer == null) return new(HttpStatusCode.BadRequest);
        var response = new HttpResponseMessage { Content = new ByteArrayContent(answer.Body) };
        foreach (var (name, value) in answer.Headers) response.Headers.Add(name, value);
        return response;
    }
}
