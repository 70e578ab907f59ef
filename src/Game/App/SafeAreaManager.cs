namespace Cubegrove.Game.App;

/// <summary>
/// Distances that bars at the top and bottom keep from the edges of the screen, so that notches and rounded corners don't cover them.
/// A share of the height that the device reports is enough.
/// </summary>
public static class SafeAreaManager
{
    const float Top = .64f, Bottom = .49f;

    static Screen Screen => RunningGame.Current.Screen;

    public static float GetTopInset() => Screen.UnsafeMargins.Top / Screen.PixelsPerUnit * Top;
    public static float GetBottomInset() => Screen.UnsafeMargins.Bottom / Screen.PixelsPerUnit * Bottom;
}
