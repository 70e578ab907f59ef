namespace Cubegrove.Game.Events;

/// <summary>What a stage of the pass brings, and what the player has taken of it.</summary>
public sealed record PassRow(int Index, Prize Free, Prize Golden, bool HasFree, bool HasGolden);

/// <summary>A stage of the season's pass.</summary>
public sealed partial class PassElement : Element
{
    public void Show(PassRow row, int stage, bool isGolden)
    {
        var isReached = row.Index < stage;
        mBonusBankElement.Active = false;
        mTextIndex.Show(row.Index);
        mIndexBG.Image = isReached ? "pass/stage" : row.Index == stage ? "pass/stage-now" : "pass/stage-dark";
        mImage_V_Progress.Image = isReached ? "pass/rail-full" : "pass/rail";
        mImage_Back.Active = row.Index == stage;
        mFree.Show(row.Free, isReached, row.HasFree, isLocked: false);
        mCash.Show(row.Golden, isReached, row.HasGolden, isLocked: !isGolden);
    }

    public void ShowBank(int coins, bool isGolden)
    {
        (mBonusBankElement.Active, mImage_Back.Active) = (true, false);
        mBonusBankElement.Show(coins, isGolden);
    }
}
