namespace Cubegrove.Game.Rewards;

/// <summary>A present for each day of a week: opened ones show what was in them. Does not give anything yet.</summary>
[Draft]
public sealed partial class SevenDayPrizeWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonClaim.Clicked += OnClose;
    }

    public void Show(IReadOnlyList<Prize> prizes, int today)
    {
        for (var i = 0; i < Days; i++) mElementList[i].Show(prizes[i], i.CompareTo(today));
    }

    public void OfferDouble(params Prize[] prizes)
    {
        mUI.Active = false;
        mBG.KillTweens();
        mBG.FadeTo(.93f, .3f);
        mDoubleWidget.Active = true;
        mDoubleWidget.Show(prizes);
    }
}

public sealed partial class SevenDayPrizeElement : Element
{
    /// <param name="when">Below 0 for a day that is over, 0 for today.</param>
    public void Show(Prize prize, int when)
    {
        (mCard.Image, mCover.Active, mTick.Active) = (when == 0 ? "luck/slot-lit" : "ui/plate-cream", when > 0, when < 0);
        (mPrizes.Seen, mPrizes.Alpha, mLight.Active) = (when <= 0 || mCard.Parent == null, when < 0 ? .6f : 1, when == 0);
        mIcon.Image = prize.Picture;
        mTextNum.Show(prize.Count);
        mTextNum_2.Show("30m");
        if (when == 0) mText_Day.Say("SevenDayPrize_Today");
        if (when == 0) mIcon.Attach(new Breathing());
    }
}
