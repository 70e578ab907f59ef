using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
namespace Cubegrove.Server;

/// <summary>What a game tells about its player: whole numbers and texts by name, as JSON.</summary>
static class Profile
{
    public const string Empty = "{}";
    /// <summary>Nobody can have won more. One who said so would lead all rankings for ever.</summary>
    public const int Levels = 3675;
    const string Level = "CurLevel";

    /// <summary>Others read it a hundred at a time: one that were longer could make a whole ranking unreadable.</summary>
    const int Longest = 4096;
    /// <summary>The older service keeps the stars of all levels with it.</summary>
    public const int LongestOldRecord = 256 << 10;

    static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false, MaxDepth = 4 };
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>What is told anew takes the place of the old, and the rest stays.</summary>
    public static string Merge(string saved, string told)
    {
        var fields = Read(saved);
        foreach (var (name, value) in Read(told))
            fields[name] = value switch
            {
                JsonValue text when name != Level && text.TryGetValue<string>(out var letters) => letters,
                JsonValue number when number.TryGetValue<int>(out var count) => name == Level ? Math.Clamp(count, 0, Levels) : count,
                _ => throw new InvalidDataException($"{name} is neither a text nor a whole number."),
            };
        var merged = Write(fields);
        return merged.Length <= Longest ? merged : throw new InvalidDataException("That is too much for one player.");
    }

    /// <summary>A player's own copy has this around it.</summary>
    public static string Wrap(string fields) => $$"""{"userData":{{fields}}}""";

    public static JsonObject Unwrap(string text) => Read(text)["userData"] as JsonObject ?? [];

    public static string NameIn(string fields) => $"{Read(fields)["Name"]}";

    public static JsonObject Read(string text) => JsonNode.Parse(text, documentOptions: Strict) as JsonObject ?? throw new InvalidDataException("That is no record.");

    public static string Write(JsonObject fields) => fields.ToJsonString(Readable);
}
