using Cubegrove.Engine.Saving;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>
/// Restores and saves the position and size of the window. On the first start it is centred and almost as high as the
/// screen.
/// </summary>
sealed class WindowSize
{
    const string SavedWidth = "window width", SavedHeight = "window height";
    const string SavedLeft = "window left", SavedTop = "window top", SavedMaximised = "window maximised";
    const int SmallestWidth = 270, SmallestHeight = 480;
    /// <summary>Height of the first window as a part of the screen's height, which leaves space for its frame.</summary>
    const float PartOfScreen = .9f;
    const float Portrait = 9 / 16f;

    readonly Store store;
    readonly GameWindow window;

    public int Width { get; }
    public int Height { get; }

    public WindowSize(Store store, GameWindow window)
    {
        (this.store, this.window) = (store, window);
        var screen = Sdl.GetUsableBounds(0, out var area) == 0 ? area : new(0, 0, 1280, 1024);
        Height = Math.Min(store.Get(SavedHeight, (int)(screen.Height * PartOfScreen)), screen.Height);
        Width = Math.Min(store.Get(SavedWidth, (int)(Height * Portrait)), screen.Width);
    }

    WindowFlags Flags => Sdl.GetWindowFlags(window.Handle);

    public bool IsSeen => (Flags & WindowFlags.Minimised) == 0;

    /// <summary>Applies the saved position; called as soon as the window exists.</summary>
    public void Place()
    {
        Sdl.SetMinimumSize(window.Handle, SmallestWidth, SmallestHeight);
        var corner = new Point(store.Get(SavedLeft, int.MinValue), store.Get(SavedTop, int.MinValue));
        if (IsOnScreen(corner)) window.Position = corner;
        if (store.Get(SavedMaximised, false)) Sdl.Maximise(window.Handle);
    }

    /// <summary>
    /// True if a window at this corner is visible on a screen. The screen on which it was last time may be disconnected.
    /// </summary>
    static bool IsOnScreen(Point corner)
    {
        for (var display = 0; Sdl.GetUsableBounds(display, out var area) == 0; display++)
            if (new Rectangle(area.X, area.Y, area.Width - SmallestWidth, area.Height - SmallestHeight).Contains(corner)) return true;
        return false;
    }

    public void SwitchFullScreen() =>
        Sdl.SetFullScreen(window.Handle, (Flags & WindowFlags.FullScreen) == 0 ? WindowFlags.FullScreen : default);

    public void BringToFront()
    {
        if (!IsSeen) Sdl.Restore(window.Handle);
        Sdl.Raise(window.Handle);
    }

    /// <summary>Saves the present position and size; the file is written in the next step or when the game ends.</summary>
    public void Keep()
    {
        if ((Flags & (WindowFlags.FullScreen | WindowFlags.Minimised)) != 0) return;
        var isMaximised = (Flags & WindowFlags.Maximised) != 0;
        store.Set(SavedMaximised, isMaximised);
        if (isMaximised) return;
        // on Linux the position of a new window is that of its frame, elsewhere that of its content
        if (!OperatingSystem.IsLinux() || Sdl.GetBorders(window.Handle, out var top, out var left, out _, out _) != 0) (top, left) = (0, 0);
        store.Set(SavedLeft, window.Position.X - left);
        store.Set(SavedTop, window.Position.Y - top);
        store.Set(SavedWidth, window.ClientBounds.Width);
        store.Set(SavedHeight, window.ClientBounds.Height);
    }
}
