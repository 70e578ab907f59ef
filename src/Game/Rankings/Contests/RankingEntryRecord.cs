using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>A player in the ranking of an activity.</summary>
public sealed class RankingEntryRecord
{
    const string Portraits = "random-avatar-";

    /// <summary>Zero-based.</summary>
    public int place;
    /// <summary>The id of a social account, or of a device.</summary>
    public string userId = "";
    public string name = "";
    /// <summary>Shown instead of the name, unless empty.</summary>
    public string displayName = "";
    /// <summary>Name of one of the game's portraits. If empty, the picture of the social account is shown.</summary>
    public string avatar = "";
    /// <summary>The number of items collected, and the number that players see.</summary>
    public int score, shownScore;

    public static string AvatarOf(int portrait) => $"{Portraits}{portrait}";

    /// <summary>
    /// Creates an entry for a player from the service. A device, of which only the id is known, gets a random name and portrait.
    /// </summary>
    public static RankingEntryRecord New(ActivityRankField player)
    {
        var isDevice = player.fbid.Length is 32 or 36;
        return new()
        {
            userId = player.fbid, name = player.fbname, score = player.score,
            avatar = isDevice ? AvatarOf(Dice.Looks.Below(UserPortraitManager.Instance.Entries.Count)) : "",
            displayName = isDevice || player.fbname == "" ? RandomNameTable.Instance.GetRandomName() : "",
        };
    }

    /// <summary>The entry as the rankings of events show it.</summary>
    public Ranked ToRanked(bool isMe)
    {
        var shownName = displayName != "" ? displayName : name;
        var member = new GroupMember(userId, new() { Name = shownName, PortraitId = FindPortrait() }, isMe);
        return new(place, member, shownScore) { PictureId = avatar == "" ? userId : "" };

        int FindPortrait() => avatar.StartsWith(Portraits) && int.TryParse(avatar[Portraits.Length..], out var id)
            ? id
            : NameHash.Md5ByteSum(userId) % UserPortraitManager.Instance.Entries.Count;
    }
}
