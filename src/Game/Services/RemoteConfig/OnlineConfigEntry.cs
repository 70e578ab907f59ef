using System.Text.Json;
using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>JSON document of one configuration table. Null if its text could not be parsed.</summary>
public sealed class OnlineConfigEntry(string text)
{
    static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    public JsonObject? Document { get; } = Parse(text);

    public GlboalConfigData Lookup(params ReadOnlySpan<string> path)
    {
        if (path.IsEmpty) return GlboalConfigData.Empty;
        var found = new GlboalConfigData(Document);
        foreach (var key in path) found = found[key];
        return found;
    }

    /// <summary>
    /// Merges a JSON text into the document, recursively for objects. Arrays are replaced as a whole; nothing is removed.
    /// </summary>
    public void Merge(string text)
    {
        if (Document != null && text != "" && Parse(text) is { } changes) Merge(Document, changes);
    }

    static void Merge(JsonObject document, JsonObject changes)
    {
        foreach (var (key, value) in changes)
            if (value is JsonObject inner && document[key] is JsonObject there) Merge(there, inner);
            else if (value != null) document[key] = value.DeepClone();
    }

    static JsonObject? Parse(string text)
    {
        try { return JsonNode.Parse(text, documentOptions: Strict) as JsonObject ?? throw new JsonException("The text is no object."); }
        catch (JsonException error)
        {
            Log.Error($"Json 解析失败，msg:{error.Message} raw:\n{text}\n{error.StackTrace}");
            return null;
        }
    }
}
