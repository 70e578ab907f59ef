using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>
/// A booster that is placed on the board when the level starts. Some are free: for winning levels in a row, or for watching a video.
/// </summary>
public sealed record StartBoosterRecord(PrizeKind kind, bool isFree, bool fromWinStreak)
{
    /// <summary>True if this kind was free for a limited time when the player selected it. The time may end before it is used.</summary>
    public bool hadFreeTime { get; init; }
}
