using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
namespace Cubegrove.Engine.Saving;

/// <summary>
/// Records as JSON text: the names of fields and properties as they stand in the code, in that order, without blanks.
/// A missing key keeps the field's usual value, and an unknown one is ignored.
/// </summary>
public static class JsonUtil
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        // texts go to servers and files, never into a web page: names stay readable
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FillGaps } },
    };

    public static string Serialize<T>(T record) => JsonSerializer.Serialize(record, Options);

    public static JsonObject ToObject<T>(T record) => JsonSerializer.SerializeToNode(record, Options)!.AsObject();

    public static string Serialize(JsonNode node) => node.ToJsonString(Options);

    /// <summary>None, and a line in the log, if the text can't be read.</summary>
    public static T? TryDeserialize<T>(string text) where T : class
    {
        try { return JsonSerializer.Deserialize<T>(text, Options); }
        catch (JsonException error)
        {
            Log.Error($"TryDeserialize failed, msg:\"{error.Message}\", str:\n{text}");
            return null;
        }
    }

    /// <summary>A text or record that is absent is written as an empty one, and "null" leaves what is there.</summary>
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
