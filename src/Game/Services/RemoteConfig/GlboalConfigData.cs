using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>Value of a configuration table. If it is missing or of another type, reading it gives 0, false or an empty string.</summary>
public readonly record struct GlboalConfigData(JsonNode? Token)
{
    public static readonly GlboalConfigData Empty;

    /// <summary>Property of an object, or element of an array by its index.</summary>
    public GlboalConfigData this[string key] => new(Token switch
    {
        JsonObject properties => properties[key],
        JsonArray elements when int.TryParse(key, CultureInfo.InvariantCulture, out var index) =>
            index >= 0 && index < elements.Count ? elements[index] : null,
        _ => null,
    });

    /// <summary>The number rounded to the nearest integer, with halves rounded to even and limited to the range of int.</summary>
    public int AsInt() => (int)Math.Round(Number);
    public float AsFloat() => (float)Number;
    public bool AsBool() => Kind == JsonValueKind.True;

    /// <summary>The text, or a number written as text.</summary>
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
