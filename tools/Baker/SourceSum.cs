using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Baker;

/// <summary>Short names for what something was made from, to find it again in a cache.</summary>
static class SourceSum
{
    public static string Of(params IEnumerable<string> texts) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\0', texts))))[..24];

    /// <summary>
    /// Of a folder of this program's own code, which the build embeds. It is the same in every checkout and stays when other folders change.
    /// </summary>
    public static string OfCode(string folder)
    {
        var baker = typeof(SourceSum).Assembly;
        return Of(baker.GetManifestResourceNames().Where(name => name.Contains($".{folder}.")).Order(StringComparer.Ordinal).Select(name =>
        {
            using var source = new StreamReader(baker.GetManifestResourceStream(name)!);
            return source.ReadToEnd();
        }));
    }
}
