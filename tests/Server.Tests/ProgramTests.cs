using System.Net;
using System.Net.Sockets;
namespace Cubegrove.Server.Tests;

public sealed class ProgramTests
{
    [Fact]
    public void The_program_ends_with_a_message_if_its_port_is_in_use()
    {
        using var other = new TcpListener(IPAddress.Any, 0);
        other.Start();
        var port = ((IPEndPoint)other.LocalEndpoint).Port;
        var folder = Directory.CreateTempSubdirectory().FullName;

        var code = typeof(GameServer).Assembly.EntryPoint!.Invoke(null, [new[] { $"{port}", Path.Combine(folder, "server.db") }]);

        Assert.Equal(1, code);
        Directory.Delete(folder, recursive: true);
    }
}
