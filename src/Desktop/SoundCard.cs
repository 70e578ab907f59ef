using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
namespace Cubegrove.Desktop;

/// <summary>
/// The sound card that plays the game. Uses functions of the OpenAL library that the window library needs to play sounds but does not
/// expose. OpenAL stops all sounds when the card is lost, and stays silent until it is connected again. On Windows it also stays with the
/// first card when the player plugs in a headset.
/// </summary>
sealed unsafe partial class SoundCard : IDisposable
{
    const string Library = "openal";
    const int Connected = 0x313, PlaybackCard = 0x19D4, DefaultChanged = 0x19D6;

    [LibraryImport(Library, EntryPoint = "alcGetCurrentContext")]
    private static partial nint GetContext();

    [LibraryImport(Library, EntryPoint = "alcGetContextsDevice")]
    private static partial nint GetDevice(nint context);

    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")]
    private static partial void GetInteger(nint device, int name, int count, out int value);

    [LibraryImport(Library, EntryPoint = "alcOpenDevice")]
    private static partial nint Open(nint name);

    [LibraryImport(Library, EntryPoint = "alcCloseDevice")]
    private static partial byte Close(nint device);

    /// <summary>Finds a function that the library does not export.</summary>
    [LibraryImport(Library, EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial void* Find(nint device, string function);

    readonly GCHandle<SoundCard> self;
    volatile bool isOutdated;                                // the system uses another card now

    /// <summary>Watches the card that the window library has opened.</summary>
    public SoundCard()
    {
        self = new(this);
        SetCallback((delegate* unmanaged[Cdecl]<int, int, nint, int, nint, nint, void>)&OnEvent, GCHandle<SoundCard>.ToIntPtr(self));
        var kind = DefaultChanged;
        ((delegate* unmanaged[Cdecl]<int, int*, byte, byte>)Find(0, "alcEventControlSOFT"))(1, &kind, 1);
    }

    public void Dispose()
    {
        SetCallback(null, 0);
        self.Dispose();
    }

    static void SetCallback(void* callback, nint self) =>
        ((delegate* unmanaged[Cdecl]<void*, nint, void>)Find(0, "alcEventCallbackSOFT"))(callback, self);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnEvent(int kind, int cardKind, nint device, int length, nint message, nint self)
    {
        if (cardKind == PlaybackCard) GCHandle<SoundCard>.FromIntPtr(self).Target.isOutdated = true;
    }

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

    /// <summary>True if the card was unplugged, if its driver has failed, or if the system uses another one now.</summary>
    public bool MustReconnect
    {
        get
        {
            if (Device is not (var device and not 0)) return false;
            GetInteger(device, Connected, 1, out var connected);
            return isOutdated || connected == 0;
        }
    }

    /// <summary>Connects to the sound card that the system uses now. Returns false if there is none. This can take a while.</summary>
    public bool Reconnect()
    {
        isOutdated = false;
        return ((delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)Find(0, "alcReopenDeviceSOFT"))(Device, 0, 0) != 0;
    }
}
