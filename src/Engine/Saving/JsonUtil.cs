using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
namespace Cubegrove.Engine.Saving;

/// <summary>
/// Reads and writes records as compact JSON. Keys are the names of the fields and properties, in the order of the code. A
/// missing key keeps the field's default value; an unknown key is ignored.
/// </summary>
public static class JsonUtil
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        // the JSON is never part of a web page, so letters such as é need no escape
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FillGaps } },
    };

    public static string Serialize<T>(T record) => JsonSerializer.Serialize(record, Options);

    public static JsonObject ToObject<T>(T record) => JsonSerializer.SerializeToNode(record, Options)!.AsObject();

    public static string Serialize(JsonNode node) => node.ToJsonString(Options);

    /// <summary>Returns the record, or null after writing to the log if the text can't be parsed.</summary>
    public static T? TryDeserialize<T>(string text) where T : class
    {
        try { return JsonSerializer.Deserialize<T>(text, Options); }
        catch (JsonException error)
        {
            Log.Error($"TryDeserialize failed, msg:\"{error.Message}\", str:\n{text}");
            return null;
        }
    }

    /// <summary>Writes null texts and records as empty ones, and ignores null when reading.</summary>
    static void FillGaps(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
        {
            if (property.PropertyType.IsValueType) continue;
            if (property.Get is { } get) property.Get = record => get(record) ?? Empty(property);
            if (property.Set is { } set) property.Set = (record, value) => { if (value != null) set(record, value); };
        }
    }

    static object? Empty(JsonPropertyInfo property) =>
        property.PropertyType == typeof(string) ? "" : Options.GetTypeInfo(property.PropertyType).CreateObject?.Invoke();
}
