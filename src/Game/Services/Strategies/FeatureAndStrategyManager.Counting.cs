namespace Cubegrove.Game.Services;

/// <summary>Updates the player's statistics when something happens in the game.</summary>
partial class FeatureAndStrategyManager : IHearsBoard, ILosesWithLevel, IFollowsGold, IFollowsPayments, IFollowsAdverts
{
    public void OnLevelPassed()
    {
        mUserInfo.PassLvTotalNum.Value++;
        mUserInfo.PassLvToday.Value++;
    }

    void IHearsBoard.OnGoalsMet()
    {
        mUserInfo.SeriesWinNum.Value++;
        mUserInfo.SeriesFailNum.Value = 0;
        SetDifficultyInterval(0);
    }

    bool ILosesWithLevel.OnlyMindsCurrentLevel => true;

    void ILosesWithLevel.OnLevelLost()
    {
        mUserInfo.SeriesWinNum.Value = 0;
        mUserInfo.SeriesFailNum.Value++;
        SetDifficultyInterval(difficultyInterval - 1);
    }

    void IFollowsGold.OnGoldChanged(int difference)
    {
        if (difference > 0) mUserInfo.GetGoldTotalNum.Value += difference;
        else mUserInfo.UseGoldTotalNum.Value -= difference;
    }

    void IFollowsPayments.OnPaid(int productIndex, float price) => mUserInfo.PayCount.Value++;
    void IFollowsAdverts.OnVideoWatched(string network) => mUserInfo.VideoTotalNum.Value++;
    void IFollowsAdverts.OnInterstitialShown() => mUserInfo.ChaPingTotalNum.Value++;
}
