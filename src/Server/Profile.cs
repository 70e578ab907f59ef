using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
namespace Cubegrove.Server;

/// <summary>Reads and writes the data that a game saves about its player: a JSON object with texts and whole numbers.</summary>
static class Profile
{
    public const string Empty = "{}";
    /// <summary>
    /// Number of levels in the game. Higher levels are reduced to it. Otherwise a player with an invented level would lead all
    /// rankings for ever.
    /// </summary>
    public const int Levels = 3675;
    const string Level = "CurLevel", Stars = "TotalStarNum";

    /// <summary>
    /// Maximum length of a player's data. An answer can contain the data of a hundred players, and games refuse answers that are
    /// too long.
    /// </summary>
    const int Longest = 4096;
    /// <summary>Maximum length of a record of the older service, which includes the stars of all levels.</summary>
    public const int LongestOldRecord = 256 << 10;

    static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false, MaxDepth = 4 };
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// Adds new fields to the saved ones; existing fields are replaced. Level and stars never fall: a player with two devices would
    /// otherwise lose the progress made on one by opening the game on the other.
    /// </summary>
    public static string Merge(string saved, JsonObject changes)
    {
        var fields = Read(saved);
        foreach (var (name, value) in changes)
            fields[name] = value switch
            {
                JsonValue text when name != Level && text.TryGetValue<string>(out var letters) => letters,
                JsonValue number when number.TryGetValue<int>(out var count) => name switch
                {
                    Level => Math.Clamp(Math.Max(count, CountIn(fields, name)), 0, Levels),
                    Stars => Math.Max(count, CountIn(fields, name)),
                    _ => count,
                },
                _ => throw new InvalidDataException($"{name} is neither a text nor a whole number."),
            };
        var merged = Write(fields);
        return merged.Length <= Longest ? merged : throw new InvalidDataException("That is too much for one player.");
    }

    /// <summary>Returns a whole number, or 0 if there is none with this name.</summary>
    public static int CountIn(JsonObject fields, string name) =>
        fields[name] is JsonValue number && number.TryGetValue<int>(out var count) ? count : 0;

    /// <summary>Wraps the data in the object in which games send and expect it.</summary>
    public static string Wrap(string fields) => $$"""{"userData":{{fields}}}""";

    public static JsonObject Unwrap(string text) => Read(text)["userData"] as JsonObject ?? [];

    public static string NameIn(string fields) => $"{Read(fields)["Name"]}";

    public static JsonObject Read(string text) =>
        JsonNode.Parse(text, documentOptions: Strict) as JsonObject ?? throw new InvalidDataException("That is no record.");

    public static string Write(JsonObject fields) => fields.ToJsonString(Readable);
}
