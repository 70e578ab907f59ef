using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Counts collected items for the goals of the level and of curtains. Each goal has two counters: <see cref="LevelTarget.collected"/> for
/// the rules, which count an item at once, and <see cref="LevelTarget.arrived"/> for the display, which waits until it has flown to the
/// goal.
/// </summary>
partial class GamePlay
{
    /// <summary>
    /// All curtains with their goals, and the nodes that show them at the same indices. Open curtains are null in both lists.
    /// </summary>
    public readonly List<SubGoalGroupRecord?> subGoalGroups = [];
    readonly List<CurtainsElement?> curtainObjects = [];

    void CollectGoalItem(BoardPieceInfo piece) => CollectGoalItem(piece, piece.color, piece.GetLocalPosition());

    void CollectGoalItem(BoardPieceInfo piece, EColorType colour, Vector2 place) =>
        CollectGoalItem(piece.type, colour, piece.size, (int)piece.direction, place, flies: true);

    /// <summary>Counts an item for the first goal of the level that needs it, and also for the first curtains that need it.</summary>
    /// <param name="variant">See <see cref="ElementKindIndexMap.GetCollectKind"/>.</param>
    /// <param name="flies">True if the item flies to the goal; false if the display counts it at once.</param>
    public void CollectGoalItem(EItemType type, EColorType colour, int size, int variant, Vector2 place, bool flies)
    {
        var (goalType, goalColour) = PieceKinds.Of(type).GoalOf(colour);
        var (curtains, curtainsGoal) = CountForCurtains(goalType, goalColour);
        var index = mTargetList.FindIndex(goal =>
            goal.itemType == goalType && (goalType == EItemType.gold_element || NeedsItem(goal, goalType, goalColour)));
        if (index < 0 && curtains < 0) return;
        if (index >= 0) mTargetList[index].collected += UnitOf(goalType);

        var record = new CollectedTargetRecord
        {
            kind = CollectKind.autoMax,
            targetIndex = index,
            curtainIndex = curtains,
            curtainTargetIndex = curtainsGoal,
            isWhole = type == EItemType.bird || PieceKinds.Of(type).Has(PieceTraits.Arrives),
            worldPosition = place,
        };
        if (Display?.LaunchCollectTrail(record) == true)
        {
            if (type == EItemType.ball) PlayBallDestroyEffect(place);
            return;
        }
        if (index >= 0 && mTargetList[index].collected >= mTargetList[index].required) React(CharacterReaction.smile);

        record.kind = ElementKindIndexMap.Instance.GetCollectKind(type, colour, size, variant);
        if (flies && record.kind != CollectKind.none && ItemCollectWindow.Instance is { } layer) layer.AddFlyingItem(record);
        else CountArrival(record);
    }

    /// <summary>
    /// Counts an item for the first curtains that need it. Returns the indices of the curtains and of their goal, or −1 twice.
    /// </summary>
    (int Curtains, int Goal) CountForCurtains(EItemType type, EColorType colour)
    {
        for (var curtains = 0; curtains < subGoalGroups.Count; curtains++)
        {
            var goals = subGoalGroups[curtains]?.goals;
            if (goals?.FindIndex(goal => NeedsItem(goal, type, colour)) is not (>= 0 and var index)) continue;
            goals[index].collected++;
            curtainObjects[curtains]?.LayoutTargets();
            return (curtains, index);
        }
        return (-1, -1);
    }

    /// <summary>
    /// Returns the number by which an item changes the counters of its goal. It is −1 for gold, because such a goal requires 0 and the
    /// display shows the required number minus the counter: the gold that was collected.
    /// </summary>
    static int UnitOf(EItemType type) => type == EItemType.gold_element ? -1 : 1;

    static bool NeedsItem(LevelTarget goal, EItemType type, EColorType colour) =>
        goal.itemType == type && goal.color == colour && goal.arrived < goal.required;

    /// <summary>Called when the flight of an item has ended at its goal.</summary>
    public void ApplyCollectEvent(CollectedTargetRecord record)
    {
        Vibrate();
        CountArrival(record);
        Display?.PlayTargetCollectEffect(record);
    }

    void CountArrival(CollectedTargetRecord record)
    {
        if (record.targetIndex >= 0 && record.targetIndex < mTargetList.Count)
        {
            var goal = mTargetList[record.targetIndex];
            goal.arrived += UnitOf(goal.itemType);
        }
        if (record.curtainIndex < 0 || record.curtainIndex >= subGoalGroups.Count) return;
        if (subGoalGroups[record.curtainIndex] is not { } curtains) return;
        if (record.curtainTargetIndex >= 0 && record.curtainTargetIndex < curtains.goals.Count)
            curtains.goals[record.curtainTargetIndex].arrived++;
        curtainObjects[record.curtainIndex]?.LayoutTargets();
    }

    // ---- queries

    /// <summary>Returns true if no goal of the level needs more items of this kind. Curtains don't count.</summary>
    public bool IsGoalTypeComplete(EItemType type)
    {
        foreach (var goal in mTargetList)
            if (goal.itemType == type && goal.collected < goal.required) return false;
        return true;
    }

    /// <summary>Returns true if any curtains need an item of this kind and colour. The goals of the level don't count.</summary>
    bool IsGoalItem(EItemType type, EColorType colour)
    {
        foreach (var curtains in subGoalGroups)
        {
            if (curtains == null) continue;
            foreach (var goal in curtains.goals)
                if (NeedsItem(goal, type, colour)) return true;
        }
        return false;
    }

    public void DecreaseGoalNeed(EItemType type) => ChangeGoalNeed(type, -1);

    void ChangeGoalNeed(EItemType type, int by)
    {
        foreach (var goal in mTargetList)
            if (goal.itemType == type) goal.required += by;
    }

    /// <summary>Returns true if the goals need more bubbles than there are on the board and in flight.</summary>
    bool NeedsMoreBubbles()
    {
        var coming = cells.Count(static cell => cell.bubble > 0) + (BubbleCannonWindow.Instance?.InFlight ?? 0);
        return mTargetList.Exists(goal => goal.itemType == EItemType.bubble && coming + goal.collected < goal.required);
    }

    /// <summary>Returns true if the goals need more balloons without a colour than there are on the board and in flight.</summary>
    bool NeedsMoreBalloons()
    {
        var coming = BalloonLauncherWindow.Instance?.InFlight ?? 0;
        foreach (var piece in pieces)
            if (piece is { type: EItemType.balloon, color: EColorType.none }) coming++;
        return mTargetList.Exists(goal =>
            goal is { itemType: EItemType.balloon, color: EColorType.none } && coming + goal.collected < goal.required);
    }

    /// <summary>Returns the share of all goal items that are missing: 1 at the start, and nearly 0 when all are collected.</summary>
    public float GetGoalsRemainingFraction()
    {
        var collected = mTargetList.Sum(static goal => (float)Math.Min(goal.collected, goal.required));
        return Math.Clamp(1 - collected / (1 + mTargetList.Sum(static goal => (float)goal.required)), 0, 1);
    }

    /// <summary>Returns the position, in board units, to which items for a goal of some curtains fly.</summary>
    public Vector2 GetCurtainsTargetPosition(int curtains, int goal) =>
        curtains >= 0 && curtains < curtainObjects.Count ? curtainObjects[curtains]?.GetTargetPosition(goal) ?? default : default;
}
