using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Desktop;

/// <summary>Whoever starts the program a second time rings, and the window that is open comes forward.</summary>
/// <param name="folder">Each saved game has its own bell.</param>
sealed class Doorbell(string folder) : IDisposable
{
    const int Patience = 1000;                               // in milliseconds

    readonly string name = $"Cubegrove-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(folder)).AsSpan(0, 8))}";
    NamedPipeServerStream? pipe;
    int rings;

    /// <summary>Since the last time.</summary>
    public bool HasRung() => Interlocked.Exchange(ref rings, 0) > 0;

    /// <summary>Until it is disposed.</summary>
    public async Task Listen()
    {
        pipe = new NamedPipeServerStream(name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        for (; ; pipe.Disconnect())
        {
            await pipe.WaitForConnectionAsync();
            Interlocked.Increment(ref rings);
        }
    }

    public void Ring()
    {
        using var caller = new NamedPipeClientStream(".", name, PipeDirection.Out, PipeOptions.CurrentUserOnly);
        try { caller.Connect(Patience); }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException) { }
    }

    public void Dispose() => pipe?.Dispose();
}
