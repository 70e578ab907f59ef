namespace Cubegrove.Engine;

/// <summary>
/// Reads text files from the build that have one entry per line. A damaged line is logged and skipped, so that the game
/// still starts.
/// </summary>
static class BakedList
{
    public static void Read(string file, Action<string> take)
    {
        if (!File.Exists(file))
        {
            Log.Error($"There is no {file}.");
            return;
        }
        foreach (var line in File.ReadLines(file))
            try { take(line); }
            catch (Exception error) when (IsParseError(error)) { Log.Error($"{file} is damaged: {line}"); }
    }

    static bool IsParseError(Exception error) =>
        error is FormatException or IndexOutOfRangeException or OverflowException or ArgumentException;
}
