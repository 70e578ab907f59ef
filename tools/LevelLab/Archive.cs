using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
namespace Cubegrove.LevelLab;

/// <summary>
/// Saves the results of games in files. A file's name contains a checksum of the level and of the code that affects games, so that results
/// are only found as long as both are unchanged.
/// </summary>
sealed class Archive
{
    static readonly string[] RuleFolders = ["src/Game/Board", "src/Game/Editor/Robots"];

    /// <summary>Returns false for code that only reads, writes or shows levels, and so does not affect games.</summary>
    static bool IsRule(string file) =>
        !Path.GetFileName(file).Contains("Text.", StringComparison.Ordinal) && !file.EndsWith("Samples.cs", StringComparison.Ordinal);

    readonly string folder = Directory.CreateDirectory(Path.Join(LevelSource.Root, "out/levels")).FullName;
    readonly byte[] rules = Checksum(
        from file in RuleFolders.SelectMany(FilesIn).Where(IsRule).Order(StringComparer.Ordinal)
        from content in File.ReadAllBytes(file)
        select content);

    static IEnumerable<string> FilesIn(string folder) =>
        Directory.EnumerateFiles(Path.Join(LevelSource.Root, folder), "*.cs", SearchOption.AllDirectories);

    static byte[] Checksum(IEnumerable<byte> bytes) => SHA256.HashData([.. bytes]);

    string FileOf(LevelData level, Skill skill) =>
        Path.Join(folder, $"{Convert.ToHexString(Checksum([.. Write(level), .. rules, .. Encoding.UTF8.GetBytes($"{skill}")]))}.json");

    /// <summary>Encodes a level without its scores for stars, which don't affect games.</summary>
    static byte[] Write(LevelData level)
    {
        var copy = LevelFile.Read(LevelFile.Write(level));
        copy.score1 = copy.score2 = copy.score3 = 0;
        return LevelFile.Write(copy);
    }

    public List<Outcome> Load(LevelData level, Skill skill) =>
        FileOf(level, skill) is var file && File.Exists(file) ? JsonSerializer.Deserialize<List<Outcome>>(File.ReadAllText(file))! : [];

    public void Save(LevelData level, Skill skill, List<Outcome> outcomes) =>
        File.WriteAllText(FileOf(level, skill), JsonSerializer.Serialize(outcomes));
}
