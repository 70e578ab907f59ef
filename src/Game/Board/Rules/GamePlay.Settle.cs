namespace Cubegrove.Game.Board;

/// <summary>
/// The rules for a board that has settled: items leave, the level is won or lost, or the board is shuffled or scrolled.
/// </summary>
partial class GamePlay
{
    void SettleStep()
    {
        if (status.inputLocked || status.busyCount > 0) return;
        CollectArrivedItems();
        if (status.settleHoldCount > 0 || !IsBoardSettled() || ItemsFly || BreadFlies) return;
        if (status.timeBombExploded) LoseByTimeBomb();
        else if (!FinishElements()) GoOnOrWin();
    }

    /// <summary>Ends the level after a time bomb has exploded. It is lost even if the same move has met the last goal.</summary>
    void LoseByTimeBomb()
    {
        if (status.endWindowShown) return;
        status.endWindowShown = true;
        leader.OnTimeBombExploded();
    }

    /// <summary>
    /// Launches rockets, opens curtains and removes houses. Returns true if the board must settle again before the level can go on or end.
    /// </summary>
    bool FinishElements()
    {
        if (BigRocketStep() || OpenFinishedCurtains()) return true;
        leader.OnSettled();
        return OvenStep() | BirdHouseStep() || BubblesFly || TrailsFly;
    }

    void GoOnOrWin()
    {
        if (AreGoalsComplete()) Win();
        else
        {
            EndWithoutMoves();
            ShuffleBoard();
            ScrollBoard();
        }
    }

    void Win()
    {
        if (status.endWindowShown) return;
        (status.endWindowShown, status.goalsReached) = (true, true);
        leader.OnGoalsMet();
    }

    /// <summary>Ends the level if no moves are left. It goes on if the player then gets more moves.</summary>
    void EndWithoutMoves()
    {
        if (status.movesUsed < status.movesLimit || status.endWindowShown || ItemsFly || RocketBoxLaunches || PowerFlies) return;
        status.endWindowShown = true;
        leader.OnMovesUsedUp();
    }

    /// <summary>
    /// Returns true if all goals are met; goals for gold are optional. Always false in gold levels, which last until all moves are used.
    /// </summary>
    public bool AreGoalsComplete()
    {
        if (IsGoldLevel) return false;
        foreach (var goal in mTargetList)
            if (goal.itemType != EItemType.gold_element && goal.collected < goal.required) return false;
        return true;
    }
}
