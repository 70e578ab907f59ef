using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>A player of a ranking.</summary>
/// <param name="Place">Counts from 0.</param>
public record Ranked(int Place, GroupMember Member, int Score)
{
    public VantrelData Player => Member.Player;
    /// <summary>A social account whose picture is shown in place of the portrait, if it can be found.</summary>
    public string PictureId { get; init; } = "";
    public bool IsMe => Member.IsMe;

    /// <summary>The player's own shows at once, before any server knows of it.</summary>
    public bool HasGoldFrame => IsMe ? PassManager.Instance.IsPortraitGolden : Player.HasGoldFrame();
}

/// <summary>What a place brings, and the chest that says so in the ranking.</summary>
/// <param name="Count">Of a prize that lies there openly.</param>
public sealed record PlacePrize(string Chest, RewardBundle Goods, string Count = "")
{
    /// <summary>A single thing needs no chest.</summary>
    public static PlacePrize Of(RewardBundle goods)
    {
        var (picture, count) = goods.ToPrizes().First();
        return new(picture, goods, count);
    }
}
