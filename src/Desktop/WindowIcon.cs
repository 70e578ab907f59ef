using Cubegrove.Engine;
using Cubegrove.Engine.Pictures;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>Sets the window's icon, which is one of the game's pictures.</summary>
static class WindowIcon
{
    const uint RedGreenBlueAlpha = 0x16762004;               // SDL's code for this pixel format

    public static unsafe void Set(GameWindow window, Assets assets)
    {
        if (Read(assets) is not { } picture) return;
        fixed (byte* pixels = picture.Bytes)                 // the surface doesn't copy them
        {
            var surface = Sdl.CreateSurface(pixels, picture.Width, picture.Height, depth: 32, pitch: picture.Width * 4, RedGreenBlueAlpha);
            Sdl.SetIcon(window.Handle, surface);
            Sdl.FreeSurface(surface);
        }
    }

    /// <summary>Returns the icon's pixels; null if their file is damaged, since the game can start without an icon.</summary>
    static Pixels? Read(Assets assets)
    {
        try { return assets.Pictures.Read("app/icon"); }
        catch (Exception error)
        {
            Console.Error.WriteLine($"The window's icon can't be read: {error.Message}");
            return null;
        }
    }
}
