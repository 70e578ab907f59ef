namespace Cubegrove.Engine;

/// <summary>
/// Writes to the log of the current game. The program prints it; tests can read it. Developers search the log for the
/// Chinese messages by their exact wording, so don't change them. New messages are in English.
/// </summary>
public static class Log
{
    public static void Info(string text) => RunningGame.Current.Logged(LogKind.Info, text);
    /// <summary>Reports a problem that does not stop the game, such as a missing picture or translation.</summary>
    public static void Error(string text) => RunningGame.Current.Logged(LogKind.Error, text);

    /// <summary>Writes a message only while the game runs inside the editor.</summary>
    public static void InEditor(string text)
    {
        if (RunningGame.Current.IsInsideEditor) Info(text);
    }
}

public enum LogKind { Info, Error }
