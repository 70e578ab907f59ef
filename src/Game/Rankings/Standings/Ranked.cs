using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>A player of a ranking.</summary>
/// <param name="Place">Zero-based.</param>
public record Ranked(int Place, GroupMember Member, int Score)
{
    public VantrelData Player => Member.Player;
    /// <summary>Social account whose picture replaces the portrait, if it can be loaded.</summary>
    public string PictureId { get; init; } = "";
    public bool IsMe => Member.IsMe;

    /// <summary>Whether the portrait has a golden frame. For the player, this is known on the device before any server knows it.</summary>
    public bool HasGoldFrame => IsMe ? PassManager.Instance.IsPortraitGolden : Player.HasGoldFrame();
}

/// <summary>Prize of a place, and its picture in the ranking, usually a chest.</summary>
/// <param name="Count">Text at the picture, for a prize that is shown without a chest.</param>
public sealed record PlacePrize(string Chest, RewardBundle Goods, string Count = "")
{
    /// <summary>Creates a prize that is shown as its first item, without a chest.</summary>
    public static PlacePrize Of(RewardBundle goods)
    {
        var (picture, count) = goods.ToPrizes().First();
        return new(picture, goods, count);
    }
}
