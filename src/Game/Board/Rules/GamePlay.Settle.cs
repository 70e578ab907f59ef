namespace Cubegrove.Game.Board;

/// <summary>
/// The rules for a settled board, on which nothing moves: the level is won or lost, or the board is shuffled or scrolled if necessary.
/// </summary>
partial class GamePlay
{
    void SettleStep()
    {
        if (status.inputLocked || status.busyCount > 0) return;
        CollectArrivedItems();
        if (status.settleHoldCount > 0 || !IsBoardSettled() || ItemsFly || BreadFlies) return;
        if (status.timeBombExploded) LoseByTimeBomb();
        else if (!HandleFinishedPieces()) WinOrContinue();
    }

    /// <summary>Ends the level after a time bomb has exploded. The level is lost even if the same move has met all goals.</summary>
    void LoseByTimeBomb()
    {
        if (status.endWindowShown) return;
        status.endWindowShown = true;
        levelFlow.OnTimeBombExploded();
    }

    /// <summary>
    /// Launches charged rockets, opens curtains whose goals are met, and removes what can't be reached or isn't needed any more.
    /// Returns true if the board must settle again before the level can continue or end.
    /// </summary>
    bool HandleFinishedPieces()
    {
        if (BigRocketStep() || OpenFinishedCurtains() || BurstLostBubbles()) return true;
        levelFlow.OnSettled();
        return OvenStep() | BirdHouseStep() || BubblesFly || TrailsFly;
    }

    void WinOrContinue()
    {
        if (AreGoalsComplete())
        {
            Win();
            return;
        }
        ScrollBoard();
        if (status.inputLocked) return;                      // the new rows may contain the last item
        if (RocketBoxLaunches || BalloonsFly || BallsFly) return;              // they hit or replace pieces where they land
        EndWithoutMoves();
        ShuffleBoard();
    }

    void Win()
    {
        if (status.endWindowShown) return;
        (status.endWindowShown, status.goalsReached) = (true, true);
        levelFlow.OnGoalsMet();
    }

    /// <summary>
    /// Ends the level if no moves are left. The player may then be offered more moves. Waits for the power of big rockets, which can still
    /// meet the last goal.
    /// </summary>
    void EndWithoutMoves()
    {
        if (status.movesUsed < status.movesLimit || status.endWindowShown || PowerFlies) return;
        status.endWindowShown = true;
        levelFlow.OnMovesUsedUp();
    }

    /// <summary>
    /// Returns true if all goals are met, except for gold, which is optional. Always false in gold levels, since they end with the last
    /// move.
    /// </summary>
    public bool AreGoalsComplete()
    {
        if (IsGoldLevel) return false;
        foreach (var goal in mTargetList)
            if (goal.itemType != EItemType.gold_element && goal.collected < goal.required) return false;
        return true;
    }
}
