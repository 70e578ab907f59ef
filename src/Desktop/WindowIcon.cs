using Cubegrove.Engine;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>The window's icon is one of the game's own drawings.</summary>
static class WindowIcon
{
    const uint RedGreenBlueAlpha = 0x16762004;               // SDL's number for this order of bytes

    public static void Show(GameWindow window, Assets assets)
    {
        var picture = assets.Pictures.Read("app/icon");
        var surface = Sdl.CreateSurface(picture.Bytes, picture.Width, picture.Height, depth: 32, pitch: picture.Width * 4, RedGreenBlueAlpha);
        Sdl.SetIcon(window.Handle, surface);
        Sdl.FreeSurface(surface);
    }
}
