namespace Cubegrove.Game.Events;

/// <summary>Each day a small task with three prizes.</summary>
[Draft]
public sealed partial class EveryDayActivityWindow : WindowBase
{
    public void Show(int progress, int taken, IReadOnlyList<int> targets, Prize prize)
    {
        var canClaim = taken < targets.Count && progress >= targets[taken];
        (mButtonClaim.Active, mButtonPlay.Active, mButtonClose.Active) = (canClaim, !canClaim, !canClaim);
        if (canClaim) mTextDesc.Say("Congratulations2"); else mTextDesc.Say("everyday_rocket_desc", targets[Math.Min(taken, targets.Count - 1)]);
        for (var i = 0; i < targets.Count; i++) mPrizeElementList[i].Show(prize, targets[i], isReached: progress >= targets[i], isTaken: i < taken);
        mProgressFG.Show(progress, targets[^1]);
    }
}

/// <summary>One of the prizes, and how far it is to it.</summary>
public sealed class EveryDayPrizeElement : Element
{
    readonly Picture mBG, mPrizeIcon = new("ui/coin") { Width = 84 }, mHasGet = Picture("ui/check").At(TopRight, over: 4);
    readonly Text mTextPrizeNum = Label(Violet, size: Large);
    readonly Badge mTextDestNum = Badge(Violet, icon: "board/rocket-h");

    public EveryDayPrizeElement() => Fill(mBG = new Picture("ui/slot-blue") { Wide = true, Height = 150 }.With(mPrizeIcon.With(mTextPrizeNum.At(BottomRight, over: 6)), mHasGet, mTextDestNum.At(Bottom, over: 22)));

    public void Show(Prize prize, int target, bool isReached, bool isTaken)
    {
        mBG.Image = isTaken ? "ui/slot-grey" : isReached ? "ui/slot-green" : "ui/slot-blue";
        mPrizeIcon.Image = prize.Picture;
        mTextPrizeNum.Show(prize.Count);
        mTextDestNum.Caption.Show(target);
        mHasGet.Active = isTaken;
    }
}
