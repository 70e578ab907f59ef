using System.Xml;
using System.Xml.Linq;
namespace Cubegrove.Baker;

/// <summary>Something that is wrong in a source file. Whoever finds it says what it is; whoever knows where it stands adds the place.</summary>
public sealed class Mistake(string what, Place place = default) : Exception(what)
{
    public Place Place => place;
    public Mistake(string what, XObject at) : this(what, Place.Of(at)) { }

    /// <summary>Reads something whose place is known: a mistake that comes without one gets it.</summary>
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

/// <summary>A place in a source file, counted from 1. A line or column of 0 is not known.</summary>
public readonly record struct Place(string File, int Line, int Column = 0)
{
    /// <summary>Of something in a document that was loaded with its address and its lines.</summary>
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
