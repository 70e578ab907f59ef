using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>Functions of the SDL library that the window library uses but does not expose.</summary>
static unsafe partial class Sdl
{
    const string Library = "SDL2";

    /// <summary>Uses the file that came with the window library instead of an installed one.</summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, static (name, _, _) =>
        name == Library ? NativeLibrary.Load(FileName, typeof(GameWindow).Assembly, null) : 0);

    static string FileName =>
        OperatingSystem.IsWindows() ? "SDL2.dll" :
        OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" :
        "libSDL2-2.0.so.0";

    // ---- setup, before the window is created

    /// <summary>Sets an environment variable for native libraries, which don't see those set by .NET.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_setenv", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetEnvironment(string name, string value, int overwrite);

    [LibraryImport(Library, EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetHint(string name, string value);

    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetVideoDriver();

    /// <summary>True if SDL has found a screen, or if an environment variable tells it where to draw.</summary>
    public static bool HasScreen =>
        Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") != null
        || Marshal.PtrToStringUTF8(GetVideoDriver()) is not (null or "offscreen" or "dummy");

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    public static partial int GetUsableBounds(int display, out Area area);

    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int ShowMessage(uint kind, string title, string text, nint window);

    /// <summary>Shows a message of the operating system, which needs no OpenGL, and waits until the player closes it.</summary>
    public static void ShowError(string text) => ShowMessage(kind: 0x10, "Cubegrove", text, window: 0);

    // ---- events

    /// <summary>Returns the current time as in events: in milliseconds since the start of the program.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetTicks")]
    public static partial uint GetTime();

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, SdlEvent*, int> watch, nint userData);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, SdlEvent*, int> watch, nint userData);

    /// <summary>Returns 0 for a touch screen; other values are touchpads, which also move the mouse.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetTouchDeviceType")]
    public static partial int GetTouchDeviceType(long device);

    // ---- the window

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    public static partial WindowFlags GetWindowFlags(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static partial void SetMinimumSize(nint window, int width, int height);

    /// <summary>Returns the widths of the window's frame.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetWindowBordersSize")]
    public static partial int GetBorders(nint window, out int top, out int left, out int bottom, out int right);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowFullscreen")]
    public static partial int SetFullScreen(nint window, WindowFlags flags);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void Maximise(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RestoreWindow")]
    public static partial void Restore(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RaiseWindow")]
    public static partial void Raise(nint window);

    /// <summary>Creates a picture that uses the given pixels without copying them: they must stay in place until it is freed.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_CreateRGBSurfaceWithFormatFrom")]
    public static partial nint CreateSurface(byte* pixels, int width, int height, int depth, int pitch, uint format);

    [LibraryImport(Library, EntryPoint = "SDL_FreeSurface")]
    public static partial void FreeSurface(nint surface);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    public static partial void SetIcon(nint window, nint surface);

    // ---- typing

    /// <summary>Tells input methods the place of the text field, so that they can show their suggestions beside it.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_SetTextInputRect")]
    public static partial void SetTextPlace(in Area area);

    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    private static partial nint GetClipboard();

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    private static partial void Free(nint memory);

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetClipboard(string text);

    public static void Copy(string text) => SetClipboard(text);

    public static string ReadClipboard()
    {
        var text = GetClipboard();
        try { return Marshal.PtrToStringUTF8(text) ?? ""; }
        finally { Free(text); }
    }
}

readonly record struct Area(int X, int Y, int Width, int Height);

[Flags]
enum WindowFlags : uint { FullScreen = 0x1001, Minimised = 0x40, Maximised = 0x80 }
