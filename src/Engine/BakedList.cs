namespace Cubegrove.Engine;

/// <summary>A list that the build has written, one thing in each line. What a disk has damaged since costs that line, never the start of the game.</summary>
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
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException or OverflowException or ArgumentException) { Log.Error($"{file} is damaged: {line}"); }
    }
}
