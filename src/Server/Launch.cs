using System.Security.Cryptography;
using System.Text;
using Cubegrove.BackendSdk;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>
/// Answers Launch requests, with which a game can ask for several pieces of information at once, and requests for the server's
/// settings.
/// </summary>
sealed class Launch(Database data, Players players, Mailbox mailbox, Rankings rankings)
{
    /// <summary>The server's settings as JSON, by category.</summary>
    static readonly Dictionary<int, string> Settings = new()
    {
        [1] = $$"""{"teamSeats":{{TeamList.Seats}},"livesEach":{{MessageBoard.LivesPerRequest}}}""",
    };

    /// <summary>Returns the requested pieces of information by their keys.</summary>
    /// <param name="tops">Categories of the rankings to return.</param>
    /// <param name="known">The settings that the game already has: category and MD5 of each.</param>
    public object?[] Answer(string id, List<object?> keys, List<object?>? tops, List<object?>? known)
    {
        var player = players[id];
        var requested = keys.OfType<int>().Select(static key => (LaunchKey)key).Where(Enum.IsDefined).Distinct();
        var pieces = requested.ToDictionary(static key => (int)key, key => key switch
        {
            LaunchKey.ServerTime => data.Now,
            LaunchKey.Rankings => new Wire.Loose(rankings.Find(player, (tops ?? []).OfType<int>())),
            LaunchKey.Emails => mailbox.Find(id),
            LaunchKey.User => players.Account(id),
            LaunchKey.Team => new object?[] { player.Team },
            LaunchKey.Configuration => FindSettings(known ?? []),
            _ => (object?)Array.Empty<object>(),             // this server has no strategies
        });
        return [Done, pieces];
    }

    /// <summary>Returns all settings. Each has a flag that is true if the game's copy is missing or outdated.</summary>
    public static object?[] FindSettings(List<object?> known)
    {
        var copies = known.OfType<List<object?>>()
            .Where(static pair => pair is [int, string])
            .ToLookup(static pair => (int)pair[0]!, static pair => (string)pair[1]!);
        return [.. Settings.Select(pair =>
        {
            var md5 = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(pair.Value)));
            return new object?[] { pair.Key, !copies[pair.Key].Contains(md5), md5, pair.Value };
        })];
    }
}
