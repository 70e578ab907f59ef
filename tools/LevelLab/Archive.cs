using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
namespace Cubegrove.LevelLab;

/// <summary>Keeps the games that were played. Those of a level are played again only when its file or the rules of the board have changed.</summary>
sealed class Archive
{
    static readonly string[] Rules = ["src/Game/Board", "src/Game/Editor/Robots"];

    /// <summary>How levels are written and shown alone is no rule.</summary>
    static bool IsRule(string file) => !Path.GetFileName(file).Contains("Text.", StringComparison.Ordinal) && !file.EndsWith("Samples.cs", StringComparison.Ordinal);

    readonly string folder = Directory.CreateDirectory(Path.Join(LevelSource.Root, "out/levels")).FullName;
    readonly byte[] rules = Sum(Rules.SelectMany(static folder => Directory.EnumerateFiles(Path.Join(LevelSource.Root, folder), "*.cs", SearchOption.AllDirectories)).Where(IsRule).Order(StringComparer.Ordinal).SelectMany(File.ReadAllBytes));

    static byte[] Sum(IEnumerable<byte> bytes) => SHA256.HashData([.. bytes]);

    string FileOf(LevelData level, Skill skill) =>
        Path.Join(folder, $"{Convert.ToHexString(Sum([.. Write(level), .. rules, .. Encoding.UTF8.GetBytes($"{skill}")]))}.json");

    /// <summary>What gives three stars changes no game.</summary>
    static byte[] Write(LevelData level)
    {
        var copy = LevelFile.Read(LevelFile.Write(level));
        copy.score1 = copy.score2 = copy.score3 = 0;
        return LevelFile.Write(copy);
    }

    public List<Outcome> Load(LevelData level, Skill skill) =>
        FileOf(level, skill) is var file && File.Exists(file) ? JsonSerializer.Deserialize<List<Outcome>>(File.ReadAllText(file))! : [];

    public void Save(LevelData level, Skill skill, List<Outcome> outcomes) => File.WriteAllText(FileOf(level, skill), JsonSerializer.Serialize(outcomes));
}
