using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>The players, scores and prizes of a race or a contest, as its window shows them.</summary>
public interface IStandings
{
    /// <summary>The players, the best first.</summary>
    IReadOnlyList<Ranked> Ranking { get; }
    event Action? RankingChanged;
    /// <summary>Loads the ranking that is saved on the device.</summary>
    void LoadRankList();
    /// <summary>Requests the newest ranking from a server.</summary>
    void Query();

    /// <summary>Picture of the items that are counted.</summary>
    string TokenPicture { get; }
    int GetRemainingSeconds();
    /// <summary>True when the result is final.</summary>
    bool IsOver { get; }
    /// <summary>Called when the player has seen the final result.</summary>
    void MarkEndShown();

    /// <summary>Zero-based rank of the player; null while it is unknown.</summary>
    int? OwnPlace { get; }
    /// <summary>Returns the prize of a place, or null if it has none.</summary>
    PlacePrize? GetPlacePrize(int place);
    bool CanClaimPrize { get; }
    /// <summary>Grants the player's prize and returns it. Returns an empty bundle if none is due.</summary>
    RewardBundle ClaimPrize();
}
