using System.Text.Json;
using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>One configuration table, parsed from its JSON text.</summary>
public sealed class OnlineConfigEntry(string text)
{
    static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    /// <summary>The parsed text; null if it is invalid.</summary>
    public JsonObject? Document { get; } = Parse(text);

    /// <summary>Follows the path of keys through nested objects and arrays, and returns the value at its end.</summary>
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
            if (value is JsonObject inner && document[key] is JsonObject existing) Merge(existing, inner);
            else if (value != null) document[key] = value.DeepClone();
    }

    static JsonObject? Parse(string text)
    {
        try { return JsonNode.Parse(text, documentOptions: Strict) as JsonObject ?? throw new JsonException("Not a JSON object."); }
        catch (JsonException error)
        {
            Log.Error($"Json 解析失败，msg:{error.Message} raw:\n{text}\n{error.StackTrace}");
            return null;
        }
    }
}
