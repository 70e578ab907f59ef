using Cubegrove.Engine.Saving;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>How large the window opens: as the player left it, or, the first time, nearly as high as the screen.</summary>
sealed class WindowSize
{
    const string SavedWidth = "window width", SavedHeight = "window height";
    const int SmallestWidth = 270, SmallestHeight = 480;
    /// <summary>Leaves room for the window's frame.</summary>
    const float OfScreen = .9f;
    const float Portrait = 9 / 16f;

    readonly Store store;
    readonly GameWindow window;

    public int Width { get; }
    public int Height { get; }

    public WindowSize(Store store, GameWindow window)
    {
        (this.store, this.window) = (store, window);
        var screen = Sdl.GetUsableBounds(0, out var area) == 0 ? area : new(0, 0, 1280, 1024);
        Height = Math.Min(store.Get(SavedHeight, (int)(screen.Height * OfScreen)), screen.Height);
        Width = Math.Min(store.Get(SavedWidth, (int)(Height * Portrait)), screen.Width);
    }

    WindowFlags Flags => Sdl.GetWindowFlags(window.Handle);

    public bool IsSeen => (Flags & WindowFlags.Minimised) == 0;

    public void Limit() => Sdl.SetMinimumSize(window.Handle, SmallestWidth, SmallestHeight);

    public void SwitchFullScreen() => Sdl.SetFullScreen(window.Handle, (Flags & WindowFlags.FullScreen) == 0 ? WindowFlags.FullScreen : default);

    /// <summary>Written with the next step, or when the game ends.</summary>
    public void Keep()
    {
        if ((Flags & (WindowFlags.FullScreen | WindowFlags.Minimised | WindowFlags.Maximised)) != 0) return;
        store.Set(SavedWidth, window.ClientBounds.Width);
        store.Set(SavedHeight, window.ClientBounds.Height);
    }
}
