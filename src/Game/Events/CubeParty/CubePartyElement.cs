namespace Cubegrove.Game.Events;

partial class CubePartyElement
{
    readonly Picture mBG, mComplete = Picture("ui/check"), mLock = Picture("ui/lock"), mTarget = Picture("ui/blank");
    readonly Text mTextIndex = Label(Violet, size: Large), mTextTarget = Text(size: Large).Left().Wide();
    readonly Node mPrize = new() { Width = 72, Height = 72 };

    public CubePartyElement() => Fill(mBG = Plate(
        Cream, Picture("ui/place", Normal, mTextIndex), mTarget, mTextTarget, mPrize,
        new Node { Width = 56 }.With(mComplete, mLock)));
}

/// <summary>One stage in the party's list: completed, current or locked.</summary>
public sealed partial class CubePartyElement : Element
{
    /// <param name="index">Zero-based index of the stage.</param>
    public void Show(int index)
    {
        var (stage, current) = (CubePartyManager.Instance.Stages[index], CubePartyManager.Instance.CurStage);
        mBG.Image = index == current ? "ui/plate-gold" : "ui/plate-cream";
        (mComplete.Active, mLock.Active) = (index < current, index > current);
        mTextIndex.Show(index + 1);
        mTarget.Image = CubePartyTargets.PictureOf(stage.Kind);
        mTextTarget.Show(stage.Target);
        mPrize.Clear();
        mPrize.Add(Item(stage.DisplayedPrize));
    }
}
