using System.Globalization;
using System.Net;
using Cubegrove.Server;
using Microsoft.Extensions.Hosting;

// dotnet run --project src/Server -- 8080 town.db
// Starts the server on a port and stores its data in a file. It accepts requests from everybody who can reach this machine.
var port = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 8080;
using var server = new GameServer(args.ElementAtOrDefault(1) ?? UsualFile());
await using var program = await WebServer.Start(server, IPAddress.Any, port);
Console.WriteLine($"The game's server listens at {program.Urls.First()}");
await program.WaitForShutdownAsync();

// The default database differs from that of a game on this machine, which can run at the same time.
static string UsualFile()
{
    var folder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
    return Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "Cubegrove", "server")).FullName, "town.db");
}
