using System.Xml.Linq;
namespace Cubegrove.Baker;

/// <summary>All mistakes of one run, told in the form that a build shows as errors. Several threads may add to it.</summary>
public sealed class Mistakes
{
    readonly HashSet<(Place Place, string What)> found = [];

    public bool Any => found.Count > 0;

    public IEnumerable<string> Lines(string code) =>
        from mistake in found
        orderby mistake.Place.File, mistake.Place.Line, mistake.Place.Column
        select mistake.Place == default ? mistake.What : $"{mistake.Place}: error {code}: {mistake.What}";

    /// <summary>A drawing gives several pictures, so the same mistake may come again: it is told once.</summary>
    public void Add(Mistake mistake)
    {
        lock (found) found.Add((mistake.Place, mistake.Message));
    }

    public void AddAll(Mistakes others)
    {
        lock (found) found.UnionWith(others.found);
    }

    /// <summary>Notes what is wrong and lets the others have their turn. A mistake that does not know its place is where the work was.</summary>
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
        catch (FormatException told)                         // the game's own readers word the whole line
        {
            Add(new Mistake(told.Message));
        }
        return false;
    }

    /// <summary>Ends a command: its exit code. The code before the text says what kind of source it is.</summary>
    public int Tell(string code)
    {
        foreach (var line in Lines(code)) Console.Error.WriteLine(line);
        return Any ? 1 : 0;
    }
}
