using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>A player in a ranking.</summary>
/// <param name="Place">Zero-based.</param>
public record Ranked(int Place, GroupMember Member, int Score)
{
    public VantrelData Player => Member.Player;
    /// <summary>Social account whose picture replaces the portrait, if it can be loaded.</summary>
    public string PictureId { get; init; } = "";
    public bool IsMe => Member.IsMe;

    /// <summary>True if the portrait has a golden frame. For the player, the device knows that earlier than the servers.</summary>
    public bool HasGoldFrame => IsMe ? PassManager.Instance.IsPortraitGolden : Player.HasGoldFrame();
}

/// <summary>Prize for a place in a ranking.</summary>
/// <param name="Chest">Picture of the prize in the ranking, usually a chest.</param>
/// <param name="Count">Text at the picture, if it shows the prize itself instead of a chest.</param>
public sealed record PlacePrize(string Chest, RewardBundle Goods, string Count = "")
{
    /// <summary>Creates a prize that is shown as its first item, without a chest.</summary>
    public static PlacePrize Of(RewardBundle goods)
    {
        var (picture, count) = goods.ToPrizes().First();
        return new(picture, goods, count);
    }
}
