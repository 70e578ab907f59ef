using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Shows collected items that fly to their goals. Items that are collected for the same goal in the same step fly side by side: the lowest
/// takes the shortest arc, and each item above it a longer one.
/// </summary>
public sealed class ItemCollectWindow : BoardOverlay
{
    /// <summary>Position of the goals on a stage of the smallest size. Determines the duration of the flights on all stages.</summary>
    static readonly Vector2 Panel = new(-8, 555);

    /// <summary>Items that start at the end of the step, by the index of their goal.</summary>
    readonly List<CollectedTargetRecord>[] queues = [[], [], [], []];

    public static ItemCollectWindow? Instance => RunningGame.Find<ItemCollectWindow>();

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

    /// <summary>Lets an item fly to its goal. It starts at the end of the step, together with the other items for this goal.</summary>
    public void AddFlyingItem(CollectedTargetRecord item)
    {
        var goal = IsGoal(item.targetIndex) ? item.targetIndex : item.curtainTargetIndex;
        if (!IsGoal(goal)) return;
        item.overlayPosition = ToOverlay(item.worldPosition);
        queues[goal].Add(item);
    }

    bool IsGoal(int index) => index >= 0 && index < queues.Length;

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
            var place = toCurtains ? ToOverlay(Board.GetCurtainsTargetPosition(item.curtainIndex, item.curtainTargetIndex)) : Panel;
            var style = FlightStyle.Of(item.kind, toCurtains);
            var flight = Launch(new ItemFlight(style, item, () => OnItemArrived(item)) { DurationTarget = place });
            if (!toCurtains && Board.Display is { } display)
                place = flight.PositionAt(display.GetTargetScreenPosition(item.targetIndex));
            flight.Fly(place, order, items[0].overlayPosition.Y, toCurtains ? 1 : 1.167f / mOverlay.Scale.X);
        }
    }

    static void OnItemArrived(CollectedTargetRecord item)
    {
        Board.ApplyCollectEvent(item);
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }
}
