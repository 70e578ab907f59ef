using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Baker;

/// <summary>Checksums of sources, used as file names in a cache.</summary>
static class SourceSum
{
    public static string Of(params IEnumerable<string> texts) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\0', texts))))[..24];

    /// <summary>
    /// Checksum of the code in one folder of this program, whose source files are embedded in it. It is the same in every
    /// checkout and does not change with other folders.
    /// </summary>
    public static string OfCode(string folder)
    {
        var baker = typeof(SourceSum).Assembly;
        var names = baker.GetManifestResourceNames().Where(name => name.Contains($".{folder}.")).Order(StringComparer.Ordinal);
        return Of(names.Select(name =>
        {
            using var source = new StreamReader(baker.GetManifestResourceStream(name)!);
            return source.ReadToEnd();
        }));
    }
}
