using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Baker;

/// <summary>Calculates checksums that name the files in a cache.</summary>
static class Checksum
{
    public static string Of(params IEnumerable<string> texts) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\0', texts))))[..24];

    /// <summary>
    /// Returns the checksum of the source files in one folder of this program, which are embedded in it. Results that this code has
    /// produced are outdated when the checksum changes.
    /// </summary>
    public static string OfCode(string folder)
    {
        var baker = typeof(Checksum).Assembly;
        var names = baker.GetManifestResourceNames().Where(name => name.Contains($".{folder}.")).Order(StringComparer.Ordinal);
        return Of(names.Select(name =>
        {
            using var source = new StreamReader(baker.GetManifestResourceStream(name)!);
            return source.ReadToEnd();
        }));
    }
}
