using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Animates items that an event has collected, which fly to their counter.</summary>
public sealed class BellCollectWindow : CollectWindow
{
    /// <param name="path">Positions on the screen: the start, a point on the way, and the end of the flight.</param>
    /// <param name="done">Called when the last item has arrived.</param>
    public void Launch(CollectTipKind kind, int count, Vector2[] path, Action? done)
    {
        SetOnClosed(done);
        var shown = kind is CollectTipKind.new_year_2023 or CollectTipKind.zoo_target ? kind : CollectTipKind.bell;
        var bell = new BellCollectElement(shown, count);
        Launch(bell);
        bell.Begin([.. path.Select(bell.PositionAt)], OnArrived);
    }
}
