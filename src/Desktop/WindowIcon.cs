using Cubegrove.Engine;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>Sets the window's icon, which is one of the game's pictures.</summary>
static class WindowIcon
{
    const uint RedGreenBlueAlpha = 0x16762004;               // SDL's code for this pixel format

    public static void Show(GameWindow window, Assets assets)
    {
        var picture = assets.Pictures.Read("app/icon");
        var surface = Sdl.CreateSurface(
            picture.Bytes, picture.Width, picture.Height, depth: 32, pitch: picture.Width * 4, RedGreenBlueAlpha);
        Sdl.SetIcon(window.Handle, surface);
        Sdl.FreeSurface(surface);
    }
}
