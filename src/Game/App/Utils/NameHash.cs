using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Game.App;

/// <summary>A number that always belongs to the same name: it chooses a portrait for those who have none.</summary>
public static class NameHash
{
    public static int Md5ByteSum(string text) => text == "" ? 0 : MD5.HashData(Encoding.UTF8.GetBytes(text)).Sum(part => part);
}
