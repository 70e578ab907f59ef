using System.Numerics;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Board;

/// <summary>
/// The layer over the board in which collected items fly to their goal. What is taken in one step for one goal flies as a fan: the lowest
/// first, each later one in a deeper arch. A goal counts for the eyes when its item has arrived, and the level waits for that.
/// </summary>
public sealed class ItemCollectWindow : WindowBase, IBoardOverlay
{
    const int Goals = 4;

    readonly List<CollectedTargetRecord>[] queues = [.. Enumerable.Range(0, Goals).Select(static _ => new List<CollectedTargetRecord>())];
    /// <summary>Its units are those of the stage; a picture is as large as on a board that is not enlarged.</summary>
    readonly Space mContent_1 = new(pixel: 76 / 128f);

    public ItemCollectWindow()
    {
        (FixedOrder, mAc_ESC) = (1, null);                   // before the goal panel
        FillStage(mContent_1);
    }

    protected override void PopIn() { }

    public static ItemCollectWindow? Instance => RunningGame.Find<ItemCollectWindow>();

    static GamePlay Board => GamePlay.Instance!;

    /// <summary>From the moment in which it is taken.</summary>
    public int InFlight { get; private set; }

    public void ResetForLevel()
    {
        foreach (var queue in queues) queue.Clear();
        mContent_1.Clear();
        InFlight = 0;
    }

    /// <summary>It belongs to a goal of the level, or else to one of some curtains.</summary>
    public void AddFlyingItem(CollectedTargetRecord item)
    {
        var goal = IsGoal(item.targetIndex) ? item.targetIndex : item.curtainTargetIndex;
        if (!IsGoal(goal)) return;
        item.overlayPosition = PointAt(Board.StagePointOf(item.worldPosition));
        queues[goal].Add(item);
        InFlight++;
    }

    static bool IsGoal(int index) => index is >= 0 and < Goals;

    /// <summary>A point of the stage in this layer.</summary>
    Vector2 PointAt(Vector2 onStage) => (onStage - mContent_1.OnStage) * new Vector2(1, -1);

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
            var target = PointAt(toCurtains
                ? Board.GetCurtainsTargetScreenPos(item.curtainIndex, item.curtainTargetIndex)
                : GameWindow.Instance?.GetTargetScreenPosition(item.targetIndex) ?? default);
            var flight = new ItemFlight(CollectFlight.Of(item.kind, toCurtains), item, () => OnItemArrived(item));
            mContent_1.Add(flight);
            flight.Fly(target, order, items[0].overlayPosition.Y, toCurtains ? 1 : 1.167f);
        }
    }

    void OnItemArrived(CollectedTargetRecord item)
    {
        InFlight--;
        Board.ApplyCollectEvent(item);
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }
}
