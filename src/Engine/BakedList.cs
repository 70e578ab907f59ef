namespace Cubegrove.Engine;

/// <summary>
/// Reads the text files that the build writes ("bakes"), with one entry per line. A damaged line is logged and skipped, so
/// that the game can start without this entry.
/// </summary>
static class BakedList
{
    public static void Read(string file, Action<string> readLine)
    {
        if (!File.Exists(file))
        {
            Log.Error($"There is no {file}.");
            return;
        }
        foreach (var line in File.ReadLines(file))
            try { readLine(line); }
            catch (Exception error) when (IsParseError(error)) { Log.Error($"{file} is damaged: {line}"); }
    }

    static bool IsParseError(Exception error) =>
        error is FormatException or IndexOutOfRangeException or OverflowException or ArgumentException;
}
