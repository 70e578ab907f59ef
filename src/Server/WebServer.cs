using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
namespace Cubegrove.Server;

/// <summary>Makes a game server available over HTTP.</summary>
public static class WebServer
{
    /// <summary>Maximum length of a request, which is enough for an archive file.</summary>
    const int LongestRequest = 4 << 20;

    /// <summary>Starts the web server. Port 0 selects any free port, which is found in the Urls of the returned application.</summary>
    public static async Task<WebApplication> Start(GameServer server, IPAddress at, int port)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);    // reports only exceptions that are thrown here, too
        builder.WebHost.ConfigureKestrel(options =>
        {
            options.Listen(at, port);
            options.Limits.MaxRequestBodySize = LongestRequest;
        });
        var program = builder.Build();
        program.Run(context => Answer(server, context));
        await program.StartAsync();
        return program;
    }

    static async Task Answer(GameServer server, HttpContext context)
    {
        var request = new MemoryStream();
        await context.Request.Body.CopyToAsync(request);
        if (server.Answer(context.Request.Path.Value!, context.Request.QueryString.Value!, request.ToArray()) is { } answer)
        {
            context.Response.ContentType = answer.Type;
            context.Response.ContentLength = answer.Body.Length;
            foreach (var (name, value) in answer.Headers) context.Response.Headers[name] = value;
            await context.Response.Body.WriteAsync(answer.Body);
        }
        else context.Response.StatusCode = StatusCodes.Status400BadRequest;
    }
}
