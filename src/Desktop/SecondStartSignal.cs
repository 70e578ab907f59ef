using System.IO.Pipes;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Desktop;

/// <summary>
/// A signal from a second process of the program to the first one, which then brings its window to the front. The second process
/// ends, since two can't use the same saved game. The signal is sent through a named pipe.
/// </summary>
/// <param name="folder">
/// Folder of the saved game; part of the pipe's name, so that only programs with the same saved game reach each other.
/// </param>
sealed class SecondStartSignal(string folder) : IDisposable
{
    const int TimeLimit = 1000;                              // in milliseconds
    const int AnyProcess = -1;

    string Name => $"Cubegrove-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(folder)).AsSpan(0, 8))}";
    NamedPipeServerStream? pipe;
    int signals;

    /// <summary>True if another process has sent a signal since the last call.</summary>
    public bool WasSent() => Interlocked.Exchange(ref signals, 0) > 0;

    /// <summary>Waits for signals until this object is disposed.</summary>
    public async Task Listen()
    {
        const PipeOptions options = PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly;
        pipe = new NamedPipeServerStream(Name, PipeDirection.In, 1, PipeTransmissionMode.Byte, options);
        for (; ; pipe.Disconnect())
        {
            await pipe.WaitForConnectionAsync();
            Interlocked.Increment(ref signals);
        }
    }

    /// <summary>Sends a signal to the running program.</summary>
    public void Send()
    {
        // on Windows only the program that the player has just started may come to the front, unless it allows another one to do so
        if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(AnyProcess);
        using var caller = new NamedPipeClientStream(".", Name, PipeDirection.Out, PipeOptions.CurrentUserOnly);
        try { caller.Connect(TimeLimit); }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException) { }
    }

    [DllImport("user32")]
    static extern bool AllowSetForegroundWindow(int process);

    public void Dispose() => pipe?.Dispose();
}
