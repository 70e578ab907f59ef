using Cubegrove.Game.Board;
namespace Cubegrove.Game.MiniGames;

/// <summary>The display of a level against the clock. Not built yet.</summary>
public sealed class TimeLimitedLevelGamingWindow : Node, ILevelDisplay
{
    public static TimeLimitedLevelGamingWindow? Instance => RunningGame.Find<TimeLimitedLevelGamingWindow>();

    public bool LaunchCollectTrail(CollectedTargetRecord item) => true;
}
