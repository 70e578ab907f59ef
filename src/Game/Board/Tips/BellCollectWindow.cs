using System.Numerics;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Board;

/// <summary>What an event has collected flies to where it is counted.</summary>
public sealed class BellCollectWindow : CollectWindow
{
    /// <param name="path">Where it appears, a point on its way, and where it arrives, on the stage.</param>
    /// <param name="done">When the last one has arrived.</param>
    public void Launch(CollectTipKind kind, int count, Vector2[] path, Action? done)
    {
        SetOnClosed(done);
        var bell = new BellCollectElement(kind is CollectTipKind.new_year_2023 or CollectTipKind.zoo_target ? kind : CollectTipKind.bell, count);
        Launch(bell);
        bell.Begin([.. path.Select(bell.PositionAt)], OnArrived);
    }
}
