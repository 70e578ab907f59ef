namespace Cubegrove.Game.Services;

/// <summary>Updates the player's statistics while the game runs.</summary>
partial class FeatureAndStrategyManager : IBoardListener, ILevelLostListener, IGoldListener, IPaymentListener, IAdvertListener
{
    public void OnLevelPassed()
    {
        mUserInfo.PassLvTotalNum.Value++;
        mUserInfo.PassLvToday.Value++;
    }

    void IBoardListener.OnGoalsMet()
    {
        mUserInfo.SeriesWinNum.Value++;
        mUserInfo.SeriesFailNum.Value = 0;
        SetDifficultyInterval(0);
    }

    bool ILevelLostListener.IgnoresReplayedLevels => true;

    void ILevelLostListener.OnLevelLost()
    {
        mUserInfo.SeriesWinNum.Value = 0;
        mUserInfo.SeriesFailNum.Value++;
        SetDifficultyInterval(difficultyInterval - 1);
    }

    void IGoldListener.OnGoldChanged(int difference)
    {
        if (difference > 0) mUserInfo.GetGoldTotalNum.Value += difference;
        else mUserInfo.UseGoldTotalNum.Value -= difference;
    }

    void IPaymentListener.OnPaid(int productIndex, float price) => mUserInfo.PayCount.Value++;
    void IAdvertListener.OnVideoWatched(string network) => mUserInfo.VideoTotalNum.Value++;
    void IAdvertListener.OnInterstitialShown() => mUserInfo.ChaPingTotalNum.Value++;
}
