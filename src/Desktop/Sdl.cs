using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>What the window library does not pass on from the SDL below it.</summary>
static unsafe partial class Sdl
{
    const string Library = "SDL2";

    /// <summary>The file that the window library has loaded itself, not one of the system's.</summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, static (name, _, _) =>
        name == Library ? NativeLibrary.Load(FileName, typeof(GameWindow).Assembly, null) : 0);

    static string FileName =>
        OperatingSystem.IsWindows() ? "SDL2.dll" :
        OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" :
        "libSDL2-2.0.so.0";

    // ---- before the window is there

    /// <summary>Changes the environment that native libraries read; .NET keeps one of its own.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_setenv", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetEnvironment(string name, string value, int overwrite);

    [LibraryImport(Library, EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetHint(string name, string value);

    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetVideoDriver();

    /// <summary>Without a screen SDL draws for nobody, unless that was wished for.</summary>
    public static bool HasScreen =>
        Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") != null || Marshal.PtrToStringUTF8(GetVideoDriver()) is not (null or "offscreen" or "dummy");

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    public static partial int GetUsableBounds(int display, out Area area);

    // ---- events

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, SdlEvent*, int> watch, nint with);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, SdlEvent*, int> watch, nint with);

    /// <summary>0 is a screen; others are pads that also move the mouse.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetTouchDeviceType")]
    public static partial int GetTouchDeviceType(long device);

    // ---- the window

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    public static partial WindowFlags GetWindowFlags(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static partial void SetMinimumSize(nint window, int width, int height);

    /// <summary>How thick its frame is.</summary>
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

    [LibraryImport(Library, EntryPoint = "SDL_CreateRGBSurfaceWithFormatFrom")]
    public static partial nint CreateSurface(byte[] pixels, int width, int height, int depth, int pitch, uint format);

    [LibraryImport(Library, EntryPoint = "SDL_FreeSurface")]
    public static partial void FreeSurface(nint surface);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    public static partial void SetIcon(nint window, nint surface);

    // ---- typing

    /// <summary>Where an input method may open its list of candidates.</summary>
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
