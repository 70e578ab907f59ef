namespace Cubegrove.Game.Events;

/// <summary>
/// Animation over the window of a won level: the collected cubes fly into the party's globe. If they count twice, their number is doubled
/// first.
/// </summary>
public sealed class AnniversaryVictoryWidget : GainWidget
{
    /// <summary>Distance of the cube and of the "×2" picture from the middle, before they meet there.</summary>
    const float Aside = 110;

    readonly bool isDoubled;
    readonly Sheet mDouble = new Sheet().With(Picture("zvq_shopItem_Double", Huge));
    float displayedCount;

    public AnniversaryVictoryWidget(AnniversaryManager party, int count, bool isDoubled)
        : base(party.Target, new Picture($"anniversary/{party.Theme}-2") { Width = 260 })
    {
        (this.isDoubled, displayedCount) = (isDoubled, count);
        mOverlay.Add(mDouble);
        mTextNum.Show($"×{count}");
        mDouble.Active = isDoubled;
        (mItem.Position.X, mDouble.Position.X) = isDoubled ? (-Aside, Aside) : (0, 0);
    }

    protected override IEnumerator<Wait> Prepare()
    {
        yield return Wait.Seconds(.5f);
        if (isDoubled)
        {
            mDouble.MoveXTo(0, .3f).Ease(Ease.InBack);
            yield return mItem.MoveXTo(0, .3f).Ease(Ease.InBack);
            mDouble.Active = false;
            displayedCount *= 2;
            mTextNum.Show($"×{displayedCount}");
            mOverlay.Celebrate(mItem, "sound_StarArrival");
            yield return Wait.Seconds(.5f);
        }
        Copies = (int)displayedCount;
        var seconds = Math.Clamp((displayedCount - 1) * SecondsBetweenFlights, SecondsBetweenFlights, 1);
        Tween.To(this, seconds, float.Lerp, () => displayedCount, ShowCount, 0);
    }

    void ShowCount(float count)
    {
        displayedCount = count;
        if (count > 0) mTextNum.Show((int)count); else mTextNum.Show("");
    }
}
