using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Shown in the preview of a level that brings more event tokens than usual. A tap lists these events.</summary>
public sealed class LevelPreviewDoubleWidget : Button
{
    readonly Bubble mDetail;
    readonly Text mTextReward = Label(Violet), mTextPrizeDesc = Golden(Normal), mTextCountDown = Label(Violet, size: Small);
    readonly Node mPrize, mClock;
    LevelDifficulty? difficulty;

    public LevelPreviewDoubleWidget(Bubble bubble) : base("ui/pill")
    {
        (mDetail, Active) = (bubble, false);
        Add(Row(
            Picture("ui/pass-ticket", Normal),
            mTextReward,
            mPrize = Row(mTextPrizeDesc, Picture("ui/coin", Small)).Gap(Small),
            mClock = Row(Picture("ui/clock", Small), mTextCountDown).Gap(Small)));
    }

    static IEnumerable<IHardLevelBonus> Events => Managers.All<IHardLevelBonus>().Where(static manager => manager.CountsNextWin);

    protected override void OnCreated() => Clicked += ShowDetail;

    protected override void OnShown() => Every(1, Refresh);

    /// <summary>Sets the difficulty of the level. Null hides the widget, because a level that is played again brings no tokens.</summary>
    public void SetLevel(LevelDifficulty? difficulty)
    {
        this.difficulty = difficulty;
        Refresh();
    }

    void Refresh()
    {
        var factor = difficulty is { } known ? LevelRewards.TokensFor(known) : 1;
        Active = factor > 1 && Events.Any();
        if (!Active) return;
        mTextReward.Localise("RewardsTimes", factor);
        mPrize.Active = difficulty != LevelDifficulty.normal;
        mTextPrizeDesc.Show($"+{LevelRewards.CoinsFor(difficulty!.Value)}");
        mClock.Active = DoublePrizeManager.Instance.IsRunning;
        mTextCountDown.Show(DoublePrizeManager.Instance.GetRemainingTimeText());
    }

    void ShowDetail()
    {
        PlayClick();
        var key = DoublePrizeManager.Instance.IsRunning ? "DoubleStatus_Limited_Time" : "DoubleStatus";
        var text = Text(size: Normal).Localise(key, LevelRewards.TokensFor(difficulty!.Value));
        text.Lines = 3;
        mDetail.Show(this, text, Row([.. Events.Select(static manager => Picture(manager.TokenPicture, Normal))]));
    }
}
