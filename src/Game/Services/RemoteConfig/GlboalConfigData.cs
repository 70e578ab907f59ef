using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>One value of a configuration table, perhaps absent. Reading never fails: what is missing or of another kind is 0, false or empty.</summary>
public readonly record struct GlboalConfigData(JsonNode? Token)
{
    public static readonly GlboalConfigData Empty;

    /// <summary>A property, or an element by its number.</summary>
    public GlboalConfigData this[string key] => new(Token switch
    {
        JsonObject properties => properties[key],
        JsonArray elements when int.TryParse(key, CultureInfo.InvariantCulture, out var index) && index >= 0 && index < elements.Count => elements[index],
        _ => null,
    });

    /// <summary>Rounded, halves to the even number; the nearest one that fits.</summary>
    public int AsInt() => (int)Math.Round(Number);
    public float AsFloat() => (float)Number;
    public bool AsBool() => Kind == JsonValueKind.True;

    /// <summary>A number is its text, too.</summary>
    public string AsString() => Kind switch
    {
        JsonValueKind.String => Token!.GetValue<string>(),
        JsonValueKind.Number => Token!.AsValue().TryGetValue(out long whole) ? $"{whole}" : Number.ToString(CultureInfo.InvariantCulture),
        _ => "",
    };

    public IEnumerable<GlboalConfigData> AsArray() => Token is JsonArray elements ? elements.Select(element => new GlboalConfigData(element)) : [];

    JsonValueKind? Kind => Token?.GetValueKind();
    double Number => Kind == JsonValueKind.Number ? Token!.GetValue<double>() : 0;
}
