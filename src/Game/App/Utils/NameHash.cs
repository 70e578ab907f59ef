using System.Security.Cryptography;
using System.Text;
namespace Cubegrove.Game.App;

/// <summary>Calculates a number from a name, to assign a fixed portrait to players who have not chosen one.</summary>
public static class NameHash
{
    public static int Md5ByteSum(string text) => text == "" ? 0 : MD5.HashData(Encoding.UTF8.GetBytes(text)).Sum(part => part);
}
