namespace Cubegrove.Engine;

/// <summary>
/// What the current game tells its developers. The program prints it, a test may read it.
/// Lines in Chinese are looked for as they are, and stay; whatever is new is said in English.
/// </summary>
public static class Log
{
    public static void Info(string text) => RunningGame.Current.Logged(LogKind.Info, text);
    /// <summary>Something is wrong, but the game goes on: a missing picture, a text without a translation.</summary>
    public static void Error(string text) => RunningGame.Current.Logged(LogKind.Error, text);

    /// <summary>Only while the game runs inside the editor.</summary>
    public static void InEditor(string text)
    {
        if (RunningGame.Current.IsInsideEditor) Info(text);
    }
}

public enum LogKind { Info, Error }
