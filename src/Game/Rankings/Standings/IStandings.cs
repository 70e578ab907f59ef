using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>Who is how far, and what that brings: all that a window asks which shows it.</summary>
public interface IStandings
{
    /// <summary>The best one first.</summary>
    IReadOnlyList<Ranked> Ranking { get; }
    event Action? RankingChanged;
    /// <summary>Reads the ranking that is known here.</summary>
    void LoadRankList();
    /// <summary>Asks a server for the newest.</summary>
    void Query();

    /// <summary>The picture of what is counted.</summary>
    string TokenPicture { get; }
    int GetRemainingSeconds();
    /// <summary>Nobody can win or lose anything any more.</summary>
    bool IsOver { get; }
    void MarkEndShown();

    /// <summary>Counts from 0. Nothing, as long as it isn't known.</summary>
    int? OwnPlace { get; }
    /// <summary>The prize of a place, if it has one.</summary>
    PlacePrize? GetPlacePrize(int place);
    bool CanClaimPrize { get; }
    /// <summary>Gives the player the prize; nothing if none was due.</summary>
    RewardBundle ClaimPrize();
}
