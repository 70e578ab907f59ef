using System.Runtime.InteropServices;
namespace Cubegrove.Desktop;

/// <summary>
/// Functions of the OpenAL library that the window library uses to play sounds but does not expose. OpenAL stops all sounds when the
/// sound card is lost, and stays silent until it is connected again.
/// </summary>
static unsafe partial class SoundCard
{
    const string Library = "openal";
    const int Connected = 0x313;

    [LibraryImport(Library, EntryPoint = "alcGetCurrentContext")]
    private static partial nint GetContext();

    [LibraryImport(Library, EntryPoint = "alcGetContextsDevice")]
    private static partial nint GetDevice(nint context);

    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")]
    private static partial void GetInteger(nint device, int name, int count, out int value);

    [LibraryImport(Library, EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindFunction(nint device, string name);

    [LibraryImport(Library, EntryPoint = "alcOpenDevice")]
    private static partial nint Open(nint name);

    [LibraryImport(Library, EntryPoint = "alcCloseDevice")]
    private static partial byte Close(nint device);

    static nint Device => GetContext() is var context and not 0 ? GetDevice(context) : 0;

    /// <summary>
    /// Returns true if the system has a sound card. Must be checked before the first sound is created: if the window library finds no
    /// card then, it never looks for one again. This can take a while.
    /// </summary>
    public static bool Exists()
    {
        if (Open(0) is not (var device and not 0)) return false;
        Close(device);
        return true;
    }

    /// <summary>True if the sound card was unplugged or its driver has failed.</summary>
    public static bool IsLost
    {
        get
        {
            if (Device is not (var device and not 0)) return false;
            GetInteger(device, Connected, 1, out var connected);
            return connected == 0;
        }
    }

    /// <summary>Connects to the sound card that the system uses now. Returns false if there is none. This can take a while.</summary>
    public static bool Reconnect()
    {
        var device = Device;
        var reopen = (delegate* unmanaged[Cdecl]<nint, byte*, int*, byte>)FindFunction(device, "alcReopenDeviceSOFT");
        return reopen != null && reopen(device, null, null) != 0;
    }
}
