namespace Cubegrove.Game.Rewards;

/// <summary>Three videos, each with a better reward than the one before. Does not play them yet.</summary>
[Draft]
public sealed partial class FreeRewardWindow : WindowBase
{
    public void Show(int progress, params Prize[][] prizes)
    {
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].Show(prizes[i], i.CompareTo(progress));
    }
}

public sealed partial class FreeRewardElement : Element
{
    /// <param name="when">Below 0 for what the player has, 0 for what may be taken now.</param>
    public void Show(Prize[] prizes, int when)
    {
        mPrizes.Clear();
        foreach (var prize in prizes) mPrizes.Add(Item(prize.Picture, prize.Count));
        (mHasGet.Active, mButtonGet.Active, mTextCountDown.Active) = (when < 0, when == 0, when > 0);
        mTextCountDown.Caption.ShowTimeLeft(300);
        if (when == 0) mButtonPot.Attach(new FreeAnimation());
    }
}
