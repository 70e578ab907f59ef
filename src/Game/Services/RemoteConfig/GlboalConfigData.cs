using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>A value in a configuration table. If it is missing or has another type, it is read as 0, false or an empty string.</summary>
public readonly record struct GlboalConfigData(JsonNode? Token)
{
    public static readonly GlboalConfigData Empty;

    /// <summary>Returns a property of an object, or an element of an array if the key is its index.</summary>
    public GlboalConfigData this[string key] => new(Token switch
    {
        JsonObject properties => properties[key],
        JsonArray elements when int.TryParse(key, CultureInfo.InvariantCulture, out var index) =>
            index >= 0 && index < elements.Count ? elements[index] : null,
        _ => null,
    });

    /// <summary>Returns the number, rounded to the nearest int. Halves are rounded to the nearest even number.</summary>
    public int AsInt() => (int)Math.Round(Number);
    public float AsFloat() => (float)Number;
    public bool AsBool() => Kind == JsonValueKind.True;

    /// <summary>Returns the text, or a number converted to text.</summary>
    public string AsString() => Kind switch
    {
        JsonValueKind.String => Token!.GetValue<string>(),
        JsonValueKind.Number => Token!.AsValue().TryGetValue(out long whole) ? $"{whole}" : Number.ToString(CultureInfo.InvariantCulture),
        _ => "",
    };

    public IEnumerable<GlboalConfigData> AsArray() =>
        Token is JsonArray elements ? elements.Select(element => new GlboalConfigData(element)) : [];

    JsonValueKind? Kind => Token?.GetValueKind();
    double Number => Kind == JsonValueKind.Number ? Token!.GetValue<double>() : 0;
}
