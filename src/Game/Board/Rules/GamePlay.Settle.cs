namespace Cubegrove.Game.Board;

/// <summary>What happens once the board has come to rest: goal items leave, the level is lost or won, or the board makes a new move possible.</summary>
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

    /// <summary>A time bomb has gone off. The level is lost even if the same move has met the last goal.</summary>
    void LoseByTimeBomb()
    {
        if (status.endWindowShown) return;
        status.endWindowShown = true;
        NotifyLevelFailed();
        OpenFailWindow();
        CloseLevelWindows();
        React(CharacterReaction.sad);
    }

    /// <summary>Yes: some element did its last work, and the board has to come to rest again.</summary>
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

    /// <summary>Never in a gold level: it goes on until its moves are used. Gold itself need not be found.</summary>
    public bool AreGoalsComplete()
    {
        if (IsGoldLevel) return false;
        foreach (var goal in mTargetList)
            if (goal.itemType != EItemType.gold_element && goal.collected < goal.required) return false;
        return true;
    }
}
