using Cubegrove.Engine;
using Cubegrove.Engine.Ui;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>The window's icon is one of the game's own drawings.</summary>
static class WindowIcon
{
    const int Size = 128;
    const uint RedGreenBlueAlpha = 0x16762004;               // SDL's number for this order of bytes

    public static void Show(GameWindow window, QuadPainter painter, Assets assets)
    {
        var picture = assets.Picture("app/icon");
        var list = new DrawList(assets.Letters);
        var place = new Rect(0, 0, Size, Size);
        list.Start(place, 1);
        list.Add(picture.Page, picture.Source, place, 0xffffff, 0xffffff);
        var pixels = painter.Develop(list, Size, Size);

        var surface = Sdl.CreateSurface(pixels.Bytes, Size, Size, depth: 32, pitch: Size * 4, RedGreenBlueAlpha);
        Sdl.SetIcon(window.Handle, surface);
        Sdl.FreeSurface(surface);
    }
}
