using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>A booster with which the level starts. Free boosters come from a series of wins or from watching a video.</summary>
public sealed record StartBoosterRecord(PrizeKind kind, bool isFree, bool fromWinStreak);
