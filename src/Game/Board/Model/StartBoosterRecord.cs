using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>A booster taken into the level. A free one that no streak has won came from a video.</summary>
public sealed record StartBoosterRecord(PrizeKind kind, bool isFree, bool fromWinStreak);
