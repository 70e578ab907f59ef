namespace Cubegrove.Game.App;

/// <summary>
/// Margins of bars at the top and bottom for notches and rounded corners. A part is enough, since these are in the corners.
/// </summary>
public static class SafeAreaManager
{
    const float Top = .64f, Bottom = .49f;

    static Screen Screen => RunningGame.Current.Screen;

    public static float GetTopInset() => Screen.Unsafe.Top / Screen.PixelsPerUnit * Top;
    public static float GetBottomInset() => Screen.Unsafe.Bottom / Screen.PixelsPerUnit * Bottom;
}
