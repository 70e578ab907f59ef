using Cubegrove.Engine.Saving;
using Microsoft.Xna.Framework;
namespace Cubegrove.Desktop;

/// <summary>
/// Saves the position and size of the window, and restores them at the next start. At the first start the window is in the middle
/// of the screen and almost as high.
/// </summary>
sealed class WindowSize
{
    const string SavedWidth = "window width", SavedHeight = "window height";
    const string SavedLeft = "window left", SavedTop = "window top", SavedMaximised = "window maximised";
    const int MinWidth = 270, MinHeight = 480;
    /// <summary>Height at the first start, relative to the screen. Leaves space for the window's title bar.</summary>
    const float ShareOfScreen = .9f;
    const float AspectRatio = 9 / 16f;

    readonly Store store;
    readonly GameWindow window;

    public int Width { get; }
    public int Height { get; }

    public WindowSize(Store store, GameWindow window)
    {
        (this.store, this.window) = (store, window);
        var screen = Sdl.GetUsableBounds(0, out var area) == 0 ? area : new(0, 0, 1280, 1024);
        Height = Math.Min(store.Get(SavedHeight, (int)(screen.Height * ShareOfScreen)), screen.Height);
        Width = Math.Min(store.Get(SavedWidth, (int)(Height * AspectRatio)), screen.Width);
    }

    WindowFlags Flags => Sdl.GetWindowFlags(window.Handle);

    public bool IsVisible => (Flags & WindowFlags.Minimised) == 0;

    /// <summary>Moves the window to its saved position. Called as soon as it exists.</summary>
    public void RestorePosition()
    {
        Sdl.SetMinimumSize(window.Handle, MinWidth, MinHeight);
        // if nothing is saved, the corner lies on no screen, and the window stays where it is
        var corner = new Point(store.Get(SavedLeft, int.MinValue), store.Get(SavedTop, int.MinValue));
        if (IsOnScreen(corner)) window.Position = corner;
        if (store.Get(SavedMaximised, false)) Sdl.Maximise(window.Handle);
    }

    /// <summary>
    /// True if a window with this upper left corner would be visible. It may have been on a screen that is no longer connected.
    /// </summary>
    static bool IsOnScreen(Point corner)
    {
        for (var display = 0; Sdl.GetUsableBounds(display, out var area) == 0; display++)
            if (new Rectangle(area.X, area.Y, area.Width - MinWidth, area.Height - MinHeight).Contains(corner)) return true;
        return false;
    }

    public void SwitchFullScreen() =>
        Sdl.SetFullScreen(window.Handle, (Flags & WindowFlags.FullScreen) == 0 ? WindowFlags.FullScreen : default);

    public void BringToFront()
    {
        if (!IsVisible) Sdl.Restore(window.Handle);
        Sdl.Raise(window.Handle);
    }

    /// <summary>Saves the current position and size, except while the window is minimised or fills the screen.</summary>
    public void Save()
    {
        if ((Flags & (WindowFlags.FullScreen | WindowFlags.Minimised)) != 0) return;
        var isMaximised = (Flags & WindowFlags.Maximised) != 0;
        store.Set(SavedMaximised, isMaximised);
        if (isMaximised) return;
        // Window.Position is the corner of the window's content. On Linux a new window is placed by the corner of its frame instead,
        // so the width of the frame must be subtracted there.
        if (!OperatingSystem.IsLinux() || Sdl.GetBorders(window.Handle, out var top, out var left, out _, out _) != 0) (top, left) = (0, 0);
        store.Set(SavedLeft, window.Position.X - left);
        store.Set(SavedTop, window.Position.Y - top);
        store.Set(SavedWidth, window.ClientBounds.Width);
        store.Set(SavedHeight, window.ClientBounds.Height);
    }
}
