using System.Xml;
using System.Xml.Linq;
namespace Cubegrove.Baker;

/// <summary>An error in a source file. It can be thrown without a place, which is added by the code that knows it.</summary>
public sealed class Mistake(string what, Place place = default) : Exception(what)
{
    public Place Place => place;
    public Mistake(string what, XObject at) : this(what, Place.Of(at)) { }

    /// <summary>Runs a reading function; a mistake that has no place yet gets the given one.</summary>
    public static T In<T>(Func<Place> place, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Mistake mistake) when (mistake.Place == default)
        {
            throw new Mistake(mistake.Message, place());
        }
    }
}

/// <summary>A place in a source file. Line and column count from 1; 0 means unknown.</summary>
public readonly record struct Place(string File, int Line, int Column = 0)
{
    /// <summary>Returns the place of an XML node whose document was loaded with line information.</summary>
    public static Place Of(XObject source)
    {
        var line = (IXmlLineInfo)source;
        return new(new Uri(source.BaseUri).LocalPath, line.LineNumber, line.LinePosition);
    }

    public override string ToString() => (Line, Column) switch
    {
        (0, _) => File,
        (_, 0) => $"{File}({Line})",
        _ => $"{File}({Line},{Column})",
    };
}
