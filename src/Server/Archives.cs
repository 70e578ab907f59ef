using System.Security.Cryptography;
using System.Text;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>Stores one file for each player, such as a saved game. Games can upload and download it.</summary>
sealed class Archives(Database data, Players players)
{
    /// <summary>Saves a file. The answer is a line with "200#" and the code of this version.</summary>
    public Reply Upload(byte[] request)
    {
        var fields = ReadForm(request);
        var player = players[fields.GetValueOrDefault("userId", "")].Id;
        var code = RandomNumberGenerator.GetHexString(8, lowercase: true);
        var content = Encoding.Latin1.GetBytes(fields.GetValueOrDefault("file", ""));
        data.Do($"INSERT OR REPLACE INTO archive VALUES ({player}, {code}, {content})");
        return new(Encoding.UTF8.GetBytes($"{Done}#{code}"), "text/plain");
    }

    /// <summary>Returns the file, with its code in a header.</summary>
    public Reply Download(byte[] request)
    {
        var player = players[$"{Profile.Read(Encoding.UTF8.GetString(request))["userId"]}"].Id;
        var found = data.All(
            $"SELECT code, content FROM archive WHERE player = {player}",
            static row => (row.GetString(0), row.GetFieldValue<byte[]>(1)));
        var (code, content) = found is [var archive] ? archive : throw new Refusal(Refused);
        return new(content, "application/octet-stream", ("code", $"{Done}"), ("uploadCode", code));
    }

    /// <summary>Reads the parts of a multipart form by name. Each byte becomes one character.</summary>
    static Dictionary<string, string> ReadForm(byte[] form)
    {
        var text = Encoding.Latin1.GetString(form);
        var boundary = "\r\n" + text.Split("\r\n", 2)[0];
        Dictionary<string, string> fields = [];
        foreach (var part in ("\r\n" + text).Split(boundary))
        {
            if (part.Split("\r\n\r\n", 2) is not [var head, var value]) continue;
            if (head.Split("name=\"") is [_, var name, ..]) fields[name.Split('"')[0]] = value;
        }
        return fields;
    }
}
