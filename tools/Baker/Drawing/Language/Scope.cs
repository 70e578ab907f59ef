using System.Text.RegularExpressions;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Drawing.Language;

/// <summary>The variables that are valid in one place of a drawing, with access to the library's colours, materials and parts.</summary>
sealed partial class Scope(TrackedLibrary library, IReadOnlyDictionary<string, string> variables)
{
    public TrackedLibrary Library => library;

    public Scope With(params IEnumerable<(string Name, string Value)> more)
    {
        var all = new Dictionary<string, string>(variables);
        foreach (var (name, value) in more) all[name] = value;
        return new(library, all);
    }

    /// <summary>Replaces $variables, $family.tones and {expressions} in a text.</summary>
    public string Fill(string text)
    {
        if (text.Contains('$')) text = Variable().Replace(text, Value);
        if (text.Contains('{')) text = Braces().Replace(text, Calculate);
        return text;
    }

    string Calculate(Match braces) => Number.Write(Expression.Evaluate(braces.Groups["expression"].Value, variables.GetValueOrDefault));

    /// <summary>
    /// Evaluates an "if" attribute: k=cube compares, lit is true if the variable is neither empty nor 0, and lit! is the
    /// opposite.
    /// </summary>
    public bool Holds(string condition)
    {
        var words = condition.TrimStart('$').Split('=', 2);
        var value = variables.GetValueOrDefault(words[0].TrimEnd('!'), "");
        return words.Length > 1 ? value == words[1] : value is not ("" or "0") ^ words[0].EndsWith('!');
    }

    /// <summary>
    /// Returns the value for a match: $c is the variable c, $c.base is a tone of the colour family named by c, and
    /// $ruby.base is a tone of the family ruby.
    /// </summary>
    string Value(Match match)
    {
        var name = match.Groups["name"].Value;
        var value = variables.GetValueOrDefault(name);
        if (!match.Groups["tone"].Success) return value ?? throw new Mistake($"there is no variable '${name}'");

        var colour = library.Colours(value ?? name)[match.Groups["tone"].Value];
        return $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}{match.Groups["alpha"].Value}";
    }

    [GeneratedRegex(@"\$(?<name>\w+)(?:\.(?<tone>ink|deep|base|light|glow)(?<alpha>[0-9a-f]{2}(?![0-9a-f]))?)?")]
    private static partial Regex Variable();

    [GeneratedRegex(@"\{(?<expression>[^}]*)\}")]
    private static partial Regex Braces();
}
