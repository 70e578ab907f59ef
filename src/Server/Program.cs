using System.Globalization;
using System.Net;
using Cubegrove.Server;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Hosting;

// dotnet run --project src/Server -- 8080 server.db
// Starts the server on a port and stores its data in a file. Everybody who can reach this machine can use it.
if (!ushort.TryParse(args.ElementAtOrDefault(0) ?? "8080", CultureInfo.InvariantCulture, out var port))
{
    Console.Error.WriteLine($"{args[0]} is not the number of a port.");
    return 1;
}
try
{
    using var server = new GameServer(args.ElementAtOrDefault(1) ?? DefaultFile());
    await using var program = await WebServer.Start(server, IPAddress.Any, port);
    Console.WriteLine($"The game's server listens at {program.Urls.First()}");
    await program.WaitForShutdownAsync();
    return 0;
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or SqliteException)
{
    // another program uses the port, or the file can't be written
    Console.Error.WriteLine($"The server could not start. {error.Message}");
    return 1;
}

// A game on this machine may run its own server at the same time, so this one has another file.
static string DefaultFile()
{
    var folder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
    return Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "Cubegrove", "server")).FullName, "town.db");
}
