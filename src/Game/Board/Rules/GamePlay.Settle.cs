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
        NotifyLevelFailed();
        OpenFailWindow();
        CloseLevelWindows();
        React(CharacterReaction.sad);
    }

    /// <summary>
    /// Launches rockets, opens curtains and removes houses. Returns true if the board must settle again before the level can go on or end.
    /// </summary>
    bool FinishElements()
    {
        if (BigRocketStep() || OpenFinishedCurtains()) return true;
        ShowCombineGuide();
        return OvenStep() | BirdHouseStep() || BubblesFly || TrailsFly;
    }

    void GoOnOrWin()
    {
        if (AreGoalsComplete()) Win();
        else
        {
            OnMovesUsedUp();
            ShuffleBoard();
            ScrollBoard();
        }
    }

    void Win()
    {
        if (status.endWindowShown) return;
        (status.endWindowShown, status.goalsReached) = (true, true);
        NotifyLevelWon();
        CloseLevelWindows();
        if (IsTimed) Display?.ShowStopHint();
        else
        {
            OpenEndRocketWindow();
            React(CharacterReaction.victory);
        }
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
