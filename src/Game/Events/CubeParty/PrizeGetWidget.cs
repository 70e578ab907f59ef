using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Animation for a won item: it flies to the middle of the screen and may be doubled there. Then the next prize of the cube party appears
/// and flies into the progress bar. Nothing opens the window yet.
/// </summary>
public sealed class PrizeGetWidget : WindowBase
{
    /// <summary>Seconds that each step of the animation takes.</summary>
    const float Flight = .5f, Doubling = .3f, ToRead = .5f, Shrink = .2f, ToSee = .6f, Fade = .3f;
    /// <summary>Scale of an item in the middle of the screen.</summary>
    const float LargeScale = 3;
    /// <summary>Distances from the middle of the screen. <c>Bend</c> shapes the curves on which items fly.</summary>
    const float Aside = 130, Low = -330, Bend = 160;

    readonly CubePartyProgress mRoot = new();
    readonly Space mOverlay = Overlay();
    readonly Sheet mPrize = new(), mDoubleObj = new();

    public PrizeGetWidget()
    {
        mAc_ESC = null;
        FillStage(new Node { Width = 560 }.With(mRoot).At(Middle, over: 0), mOverlay.With(mPrize, mDoubleObj));
        mDoubleObj.With(Picture("zvq_shopItem_Double", Huge));
    }

    protected override void PopIn() { }

    /// <param name="items">Won items, of which the first one is shown.</param>
    /// <param name="doubled">The same items, with their doubled amounts.</param>
    public void Show(IReadOnlyList<PrizeShowItem> items, IReadOnlyList<PrizeShowItem> doubled, bool isDoubled, Action? onClose)
    {
        SetOnClosed(onClose);
        IsBlocked = true;
        (mRoot.Alpha, mPrize.Active, mDoubleObj.Active) = (0, false, false);
        mRoot.Show();
        Run(Play(items.FirstOrDefault(), doubled.FirstOrDefault(), isDoubled));
    }

    IEnumerator<Wait> Play(PrizeShowItem? item, PrizeShowItem? doubled, bool isDoubled)
    {
        if (item != null && doubled != null)
        {
            Put(item, new(0, Low), size: 1);
            mPrize.FlyTo(new(isDoubled ? -Aside : 0, 0), new(Bend, Low / 2), Flight);
            mPrize.ScaleTo(LargeScale, Flight).Ease(Ease.OutSine);
            if (isDoubled)
            {
                (mDoubleObj.Active, mDoubleObj.Position) = (true, default);
                mDoubleObj.MoveTo(new(Aside, 0), Flight);
            }
            yield return Wait.Seconds(Flight);
            if (isDoubled)
            {
                yield return Wait.Seconds(ToRead);
                foreach (var part in (Node[])[mPrize, mDoubleObj]) part.MoveTo(default, Doubling).Ease(Ease.InBack);
                yield return Wait.Seconds(Doubling);
                mDoubleObj.Active = false;
                Put(doubled, default, LargeScale);
            }
            mOverlay.Celebrate(mPrize, "sound_StarArrival");
            yield return Wait.Seconds(ToRead);
            PlayClick();
            mPrize.ScaleTo(0, Shrink).Ease(Ease.OutSine);
            yield return Wait.Seconds(Shrink);
        }
        if (CubePartyManager.Instance.CurrentStage?.Prize.ToItems().FirstOrDefault() is { } next)
        {
            Put(next, default, size: 0);
            mPrize.ScaleTo(LargeScale, Shrink).Ease(Ease.OutBack);
            mOverlay.Celebrate(mPrize, "sound_StarArrival");
            yield return Wait.Seconds(ToSee);
            mRoot.FadeTo(1, Fade);
            mPrize.FlyTo(mPrize.PositionOn(mRoot.PrizeSlot), new(Bend, Bend), Flight);
            mPrize.ScaleTo(1, Flight).Ease(Ease.OutSine);
            yield return Wait.Seconds(Flight);
        }
        else
        {
            mRoot.FadeTo(1, Fade);
            yield return Wait.Seconds(Fade);
        }
        Active = false;
    }

    void Put(PrizeShowItem item, Vector2 place, float size)
    {
        mPrize.Clear();
        mPrize.With(Item(item.IconName, item.CountText));
        (mPrize.Active, mPrize.Position, mPrize.Scale) = (true, place, new(size));
    }
}
