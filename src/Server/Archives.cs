using System.Security.Cryptography;
using System.Text;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>A file that each player may keep here.</summary>
sealed class Archives(Database data, Players players)
{
    /// <summary>A form with the file and who sends it. The answer is a line: "200#" and the code by which the file is known.</summary>
    public Reply Take(byte[] request)
    {
        var fields = Read(request);
        var (player, code) = (players[fields.GetValueOrDefault("userId", "")].Id, RandomNumberGenerator.GetHexString(8, lowercase: true));
        data.Do($"INSERT OR REPLACE INTO archive VALUES ({player}, {code}, {Encoding.Latin1.GetBytes(fields.GetValueOrDefault("file", ""))})");
        return new(Encoding.UTF8.GetBytes($"{Done}#{code}"), "text/plain");
    }

    /// <summary>The file itself, with its code in the head.</summary>
    public Reply Give(byte[] request)
    {
        var player = players[$"{Profile.Read(Encoding.UTF8.GetString(request))["userId"]}"].Id;
        var (code, content) = data.All($"SELECT code, content FROM archive WHERE player = {player}", static row => (row.GetString(0), row.GetFieldValue<byte[]>(1))) is [var archive] ? archive : throw new Refusal(Refused);
        return new(content, "application/octet-stream", ("code", $"{Done}"), ("uploadCode", code));
    }

    /// <summary>The parts of a form by their names. A letter is a byte.</summary>
    static Dictionary<string, string> Read(byte[] form)
    {
        var text = Encoding.Latin1.GetString(form);
        var boundary = "\r\n" + text.Split("\r\n", 2)[0];
        Dictionary<string, string> fields = [];
        foreach (var part in ("\r\n" + text).Split(boundary))
            if (part.Split("\r\n\r\n", 2) is [var head, var value] && head.Split("name=\"") is [_, var name, ..]) fields[name.Split('"')[0]] = value;
        return fields;
    }
}
