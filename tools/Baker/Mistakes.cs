using System.Xml.Linq;
namespace Cubegrove.Baker;

/// <summary>
/// Collects the mistakes of a run and prints them in the format that the build shows as errors. Can be used by several
/// threads.
/// </summary>
public sealed class Mistakes
{
    readonly HashSet<(Place Place, string What)> found = [];

    public bool Any => found.Count > 0;

    public IEnumerable<string> Lines(string code) =>
        from mistake in found
        orderby mistake.Place.File, mistake.Place.Line, mistake.Place.Column
        select mistake.Place == default ? mistake.What : $"{mistake.Place}: error {code}: {mistake.What}";

    /// <summary>Adds a mistake. Repeated ones are kept once, since several pictures can come from the same drawing.</summary>
    public void Add(Mistake mistake)
    {
        lock (found) found.Add((mistake.Place, mistake.Message));
    }

    public void AddAll(Mistakes others)
    {
        lock (found) found.UnionWith(others.found);
    }

    /// <summary>
    /// Runs a function and records the mistake that it throws, if any, so that the caller can continue. Returns false after a mistake.
    /// </summary>
    /// <param name="at">Place for a mistake that has none.</param>
    public bool Try(Action work, XObject? at = null)
    {
        try
        {
            work();
            return true;
        }
        catch (Mistake mistake)
        {
            Add(mistake.Place == default && at != null ? new(mistake.Message, at) : mistake);
        }
        catch (FormatException error)                        // thrown by the game's readers; the message contains the place
        {
            Add(new Mistake(error.Message));
        }
        return false;
    }

    /// <summary>Prints all mistakes and returns the exit code.</summary>
    /// <param name="code">Error code in the output, which names the kind of source file.</param>
    public int Print(string code)
    {
        foreach (var line in Lines(code)) Console.Error.WriteLine(line);
        return Any ? 1 : 0;
    }
}
