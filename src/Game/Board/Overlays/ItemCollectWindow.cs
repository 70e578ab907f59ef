using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Collected items fly to their goal. What is taken in one step for one goal flies as a fan: the lowest first, each later one in a deeper
/// arch. A goal counts for the eyes when its item has arrived, and the level waits for that.
/// </summary>
public sealed class ItemCollectWindow : BoardOverlay
{
    const int Goals = 4;

    /// <summary>Where the goals of the level stand on the smallest stage. Other windows show them higher up, or larger.</summary>
    static readonly Vector2 Panel = new(-8, 555);

    readonly List<CollectedTargetRecord>[] queues = [.. Enumerable.Range(0, Goals).Select(static _ => new List<CollectedTargetRecord>())];

    public static ItemCollectWindow? Instance => RunningGame.Find<ItemCollectWindow>();

    /// <summary>Counts things from the moment in which they are taken off the board.</summary>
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

    /// <summary>It belongs to a goal of the level, or else to one of some curtains.</summary>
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
            var flight = Launch(new ItemFlight(CollectFlight.Of(item.kind, toCurtains), item, () => OnItemArrived(item)) { MeasuredTo = place });
            if (!toCurtains && GamePlay.Display is { } display) place = flight.PositionAt(display.GetTargetScreenPosition(item.targetIndex));
            flight.Fly(place, order, items[0].overlayPosition.Y, toCurtains ? 1 : 1.167f / mSky.Scale.X);
        }
    }

    static void OnItemArrived(CollectedTargetRecord item)
    {
        Board.ApplyCollectEvent(item);
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }
}
