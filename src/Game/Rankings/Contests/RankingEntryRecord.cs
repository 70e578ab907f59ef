using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>A player in the ranking of an activity.</summary>
public sealed class RankingEntryRecord
{
    const string Portraits = "random-avatar-";

    /// <summary>Counts from 0.</summary>
    public int place;
    /// <summary>The id of a social account, or of a device.</summary>
    public string userId = "";
    public string name = "";
    /// <summary>Shown in place of the name, if there is one.</summary>
    public string displayName = "";
    /// <summary>One of the game's own portraits. Without one the social account has a picture.</summary>
    public string avatar = "";
    /// <summary>What was really collected, and what is shown of it so far.</summary>
    public int score, shownScore;

    public static string AvatarOf(int portrait) => $"{Portraits}{portrait}";

    /// <summary>Nobody knows more of a device than its id: it gets a name and a face.</summary>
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
        var portrait = avatar.StartsWith(Portraits) && int.TryParse(avatar[Portraits.Length..], out var id) ? id : NameHash.Md5ByteSum(userId) % UserPortraitManager.Instance.Entries.Count;
        return new(place, new(userId, new() { Name = displayName != "" ? displayName : name, PortraitId = portrait }, isMe), shownScore) { PictureId = avatar == "" ? userId : "" };
    }
}
