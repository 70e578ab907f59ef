using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Counts collected items for the goals of the level and of curtains. The rules count an item at once; the display counts it when its
/// flight to the goal has ended.
/// </summary>
partial class GamePlay
{
    /// <summary>Curtains with their goals, and their elements at the same indices. Both are null once the curtains have opened.</summary>
    public readonly List<SubGoalGroupRecord?> subGoalGroups = [];
    readonly List<CurtainsElement?> curtainObjects = [];

    void CollectGoalItem(BoardPieceInfo piece) => CollectGoalItem(piece, piece.color, piece.GetLocalPosition());

    void CollectGoalItem(BoardPieceInfo piece, EColorType colour, Vector2 place) =>
        CollectGoalItem(piece.type, colour, piece.size, (int)piece.direction, place, flies: true);

    /// <summary>Counts an item for the first goal that still needs it, and for the first curtains that need it.</summary>
    /// <param name="flies">False if the item is counted without a flight to the goal.</param>
    public void CollectGoalItem(EItemType type, EColorType colour, int size, int variant, Vector2 place, bool flies)
    {
        var (goalType, goalColour) = PieceKinds.Of(type).GoalOf(colour);
        var (block, blockGoal) = ClaimCurtainGoal(goalType, goalColour);
        var index = mTargetList.FindIndex(goal =>
            goal.itemType == goalType && (goalType == EItemType.gold_element || IsOpen(goal, goalType, goalColour)));
        if (index < 0 && block < 0) return;
        if (index >= 0) mTargetList[index].collected += goalType == EItemType.gold_element ? -1 : 1;

        var record = new CollectedTargetRecord
        {
            kind = CollectKind.autoMax,
            targetIndex = index,
            curtainIndex = block,
            curtainTargetIndex = blockGoal,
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
        else Arrive(record);
    }

    /// <summary>
    /// Counts an item for the first curtains that still need it. Returns the index of the curtains and of their goal, or −1 for both.
    /// </summary>
    (int Block, int Goal) ClaimCurtainGoal(EItemType type, EColorType colour)
    {
        for (var block = 0; block < subGoalGroups.Count; block++)
        {
            var goals = subGoalGroups[block]?.goals;
            if (goals?.FindIndex(goal => IsOpen(goal, type, colour)) is not (>= 0 and var index)) continue;
            goals[index].collected++;
            curtainObjects[block]?.LayoutTargets();
            return (block, index);
        }
        return (-1, -1);
    }

    static bool IsOpen(LevelTarget goal, EItemType type, EColorType colour) =>
        goal.itemType == type && goal.color == colour && goal.arrived < goal.required;

    /// <summary>Called when the flight of an item has ended at its goal.</summary>
    public void ApplyCollectEvent(CollectedTargetRecord record)
    {
        Vibrate();
        Arrive(record);
        Display?.PlayTargetCollectEffect(record);
    }

    void Arrive(CollectedTargetRecord record)
    {
        if (record.targetIndex >= 0 && record.targetIndex < mTargetList.Count)
        {
            var goal = mTargetList[record.targetIndex];
            goal.arrived += goal.itemType == EItemType.gold_element ? -1 : 1;
        }
        if (record.curtainIndex < 0 || record.curtainIndex >= subGoalGroups.Count) return;
        if (subGoalGroups[record.curtainIndex] is not { } block) return;
        if (record.curtainTargetIndex >= 0 && record.curtainTargetIndex < block.goals.Count)
            block.goals[record.curtainTargetIndex].arrived++;
        curtainObjects[record.curtainIndex]?.LayoutTargets();
    }

    // ---- queries

    public bool IsGoalTypeComplete(EItemType type)
    {
        foreach (var goal in mTargetList)
            if (goal.itemType == type && goal.collected < goal.required) return false;
        return true;
    }

    /// <summary>Returns true if any curtains still need an item of this kind and colour.</summary>
    bool IsGoalItem(EItemType type, EColorType colour)
    {
        foreach (var block in subGoalGroups)
        {
            if (block == null) continue;
            foreach (var goal in block.goals)
                if (IsOpen(goal, type, colour)) return true;
        }
        return false;
    }

    public void DecreaseGoalNeed(EItemType type) => ChangeGoalNeed(type, -1);

    void ChangeGoalNeed(EItemType type, int by)
    {
        foreach (var goal in mTargetList)
            if (goal.itemType == type) goal.required += by;
    }

    /// <summary>Returns true if the goals need more items than are on the board and flying towards it.</summary>
    bool NeedsMoreBubbles()
    {
        var coming = cells.Count(static cell => cell.bubble > 0) + (BubbleCannonWindow.Instance?.InFlight ?? 0);
        return mTargetList.Exists(goal => goal.itemType == EItemType.bubble && coming + goal.collected < goal.required);
    }

    /// <inheritdoc cref="NeedsMoreBubbles"/>
    bool NeedsMoreBalloons()
    {
        var coming = BalloonLauncherWindow.Instance?.InFlight ?? 0;
        foreach (var piece in pieces)
            if (piece is { type: EItemType.balloon, color: EColorType.none }) coming++;
        return mTargetList.Exists(goal =>
            goal is { itemType: EItemType.balloon, color: EColorType.none } && coming + goal.collected < goal.required);
    }

    /// <summary>Returns the share of all goals that is still to be collected: 1 at the start, nearly 0 at the end.</summary>
    public float GetGoalsRemainingFraction()
    {
        var collected = mTargetList.Sum(static goal => (float)Math.Min(goal.collected, goal.required));
        return Math.Clamp(1 - collected / (1 + mTargetList.Sum(static goal => (float)goal.required)), 0, 1);
    }

    /// <summary>Returns the position, in board units, to which items for a goal of some curtains fly.</summary>
    public Vector2 GetCurtainsTargetPosition(int block, int goal) =>
        block >= 0 && block < curtainObjects.Count ? curtainObjects[block]?.GetTargetPosition(goal) ?? default : default;
}
