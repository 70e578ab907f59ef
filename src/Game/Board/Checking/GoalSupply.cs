namespace Cubegrove.Game.Board;

/// <summary>Counts the items that a level contains for a goal, to find goals that require another number.</summary>
public static class GoalSupply
{
    /// <summary>
    /// Returns the number of items for the goal on all cells, including reserve cells. If machines or the drop table supply more and more
    /// items, returns the required number.
    /// </summary>
    public static int Count(IReadOnlyList<LevelCellData> cells, LevelTarget goal)
    {
        var coloured = goal.color != EColorType.none;
        return goal.itemType switch
        {
            EItemType.cube or EItemType.gold_element => goal.required,
            EItemType.balloon when !coloured && Has(EItemType.balloonLauncher_left, EItemType.balloonLauncher_right) => goal.required,
            EItemType.balloon or EItemType.box => OfColour(),
            EItemType.bowling => 10 * OfColour(),
            EItemType.pencil => Has(EItemType.pencil_box) ? goal.required : 0,
            EItemType.bread => Has(EItemType.breadMachine) ? goal.required : 0,
            EItemType.cake => Has(EItemType.oven) ? goal.required : 0,
            EItemType.bubble when Has(EItemType.bubbleCannon_left, EItemType.bubbleCannon_right) => goal.required,
            EItemType.bubble => cells.Count(cell => cell.bubble != 0) + 5 * Of(EItemType.bubbleContainer),
            EItemType.cage => cells.Count(cell => cell.cage != 0),
            EItemType.chains => cells.Count(cell => cell.chains != 0),
            EItemType.grass => cells.Count(cell => cell.grass > 0),
            EItemType.chainNet => cells.Count(cell => cell.chainNet > 0),
            EItemType.huoJian or EItemType.dieHanTa or EItemType.paint_box => 4 * Of(goal.itemType),
            EItemType.can_group => 9 * Of(goal.itemType),
            EItemType.colorChange_3_3 or EItemType.nuclear_device => 8 * Of(goal.itemType),
            EItemType.gold_box => 6 * Of(goal.itemType),
            EItemType.ball => Of(EItemType.ball) + 2 * Of(EItemType.ball_basket),
            EItemType.small_panda => Of(EItemType.small_panda) + Of(EItemType.big_panda),
            EItemType.small_bear_2022 => Of(EItemType.small_bear_2022) + Of(EItemType.big_bear_2022),
            EItemType.ice_breaker_up => cells.Count(cell => PieceShape.IsIceBreaker(cell.itemType)),
            _ => Of(goal.itemType),
        };

        int Of(EItemType type) => cells.Count(cell => cell.itemType == type);
        int OfColour() => cells.Count(cell => cell.itemType == goal.itemType && cell.color != EColorType.none == coloured);
        bool Has(params ReadOnlySpan<EItemType> types)
        {
            foreach (var type in types)
                if (Of(type) > 0) return true;
            return false;
        }
    }

    /// <summary>Returns true for pieces that occur in every colour, so that a goal for them must accept any colour.</summary>
    public static bool NeedsAnyColour(EItemType type) => type == EItemType.timeBomb || PieceKinds.Of(type).GoalColour == GoalColour.Any;
}
