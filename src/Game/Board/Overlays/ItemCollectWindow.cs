using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Shows collected items that fly to their goals. Items that are collected for a goal in the same step spread out: the lowest takes the
/// shortest arc, and each further one a deeper arc. The level doesn't end before all items have arrived.
/// </summary>
public sealed class ItemCollectWindow : BoardOverlay
{
    const int Goals = 4;

    /// <summary>Position of the goal panel on the smallest stage. The duration of flights is calculated from it.</summary>
    static readonly Vector2 Panel = new(-8, 555);

    readonly List<CollectedTargetRecord>[] queues = [.. Enumerable.Range(0, Goals).Select(static _ => new List<CollectedTargetRecord>())];

    public static ItemCollectWindow? Instance => RunningGame.Find<ItemCollectWindow>();

    /// <summary>Number of items that are flying or waiting for their flight.</summary>
    public override int InFlight
    {
        get
        {
            var count = base.InFlight;
            foreach (var queue in queues) count += queue.Count;
            return count;
        }
    }

    public override void ResetForLevel()
    {
        base.ResetForLevel();
        foreach (var queue in queues) queue.Clear();
    }

    /// <summary>Queues an item for its flight to a goal of the level or, if it counts for none, to a goal of curtains.</summary>
    public void AddFlyingItem(CollectedTargetRecord item)
    {
        var goal = IsGoal(item.targetIndex) ? item.targetIndex : item.curtainTargetIndex;
        if (!IsGoal(goal)) return;
        item.overlayPosition = PointOf(item.worldPosition);
        queues[goal].Add(item);
    }

    static bool IsGoal(int index) => index is >= 0 and < Goals;

    protected override void OnLateUpdate()
    {
        foreach (var queue in queues)
            if (queue.Count > 0) Launch(queue);
    }

    void Launch(List<CollectedTargetRecord> queue)
    {
        CollectedTargetRecord[] items = [.. queue.OrderBy(static item => item.overlayPosition.Y)];
        queue.Clear();
        foreach (var (order, item) in items.Index())
        {
            var toCurtains = item is { curtainIndex: >= 0, curtainTargetIndex: >= 0 };
            var place = toCurtains ? PointOf(Board.GetCurtainsTargetPosition(item.curtainIndex, item.curtainTargetIndex)) : Panel;
            var how = CollectFlight.Of(item.kind, toCurtains);
            var flight = Launch(new ItemFlight(how, item, () => OnItemArrived(item)) { DurationTarget = place });
            if (!toCurtains && Board.Display is { } display)
                place = flight.PositionAt(display.GetTargetScreenPosition(item.targetIndex));
            flight.Fly(place, order, items[0].overlayPosition.Y, toCurtains ? 1 : 1.167f / mSky.Scale.X);
        }
    }

    static void OnItemArrived(CollectedTargetRecord item)
    {
        Board.ApplyCollectEvent(item);
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }
}
