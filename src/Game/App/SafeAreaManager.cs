namespace Cubegrove.Game.App;

/// <summary>How far bars keep away from notches and rounded corners, in units of the stage. Only what is really in the way counts.</summary>
public static class SafeAreaManager
{
    const float TopPart = .64f, BottomPart = .49f;

    static Screen Screen => RunningGame.Current.Screen;

    public static float GetTopInset() => Screen.Unsafe.Top / Screen.PixelsPerUnit * TopPart;
    public static float GetBottomInset() => Screen.Unsafe.Bottom / Screen.PixelsPerUnit * BottomPart;
}
