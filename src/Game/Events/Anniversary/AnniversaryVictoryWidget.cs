using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>After a won level: so much was collected in it, perhaps it counts twice, and it flies into the party's globe. Then all of it goes.</summary>
public sealed class AnniversaryVictoryWidget : Node
{
    const float Shade = .8f, Aside = 110, Between = .1f;
    const int MostCopies = 10;

    readonly string picture;
    readonly bool isDoubled;
    readonly Darkness mImageBlack = new() { TakesTaps = false, Alpha = Shade };       // who is in a hurry goes on
    readonly Sheet mItem = new() { Scale = new(1.4f) }, mDouble = new Sheet().With(Picture("zvq_shopItem_Double", Huge));
    readonly Sheet mTargetIcon;
    readonly Text mTextNum = Golden(Huge);
    readonly Space mSky = Sky();
    float displayedCount;
    int inFlight;

    public AnniversaryVictoryWidget(AnniversaryManager party, int count, bool isDoubled)
    {
        (picture, this.isDoubled, displayedCount) = (party.Target, isDoubled, count);
        (Floats, Wide, Tall, Alpha) = (true, true, true, 0);
        mTargetIcon = new Sheet { Position = new(0, 330) }.With(new Picture($"anniversary/{party.Theme}-2") { Width = 260 });
        Add(mImageBlack, mSky.With(mTargetIcon, mItem.With(Column(Picture(picture, Huge), mTextNum).Gap(Small)), mDouble));
    }

    protected override void OnShown()
    {
        mTextNum.Show($"×{displayedCount}");
        mDouble.Active = isDoubled;
        (mItem.Position.X, mDouble.Position.X) = isDoubled ? (-Aside, Aside) : (0, 0);
        Run(ShowAll());
    }

    IEnumerator<Wait> ShowAll()
    {
        yield return Wait.Seconds(2);
        yield return FadeTo(1, .3f);
        yield return Wait.Seconds(.5f);
        if (isDoubled)
        {
            mDouble.MoveXTo(0, .3f).Ease(Ease.InBack);
            yield return mItem.MoveXTo(0, .3f).Ease(Ease.InBack);
            mDouble.Active = false;
            displayedCount *= 2;
            mTextNum.Show($"×{displayedCount}");
            mSky.Celebrate(mItem, "sound_StarArrival");
            yield return Wait.Seconds(.5f);
        }
        var count = (int)displayedCount;
        Tween.To(this, Math.Clamp((count - 1) * Between, Between, 1), float.Lerp, () => displayedCount, ShowCount, 0);
        for (var copies = Math.Min(count, MostCopies); copies > 0; copies--)
        {
            Fly();
            if (copies == 1) mItem.Active = false;
            yield return Wait.Seconds(Between);
        }
        yield return Wait.Until(() => inFlight == 0);
        yield return FadeTo(0, .3f);
        Destroy();
    }

    void ShowCount(float count)
    {
        displayedCount = count;
        mTextNum.Show(count > 0 ? $"{(int)count:N0}" : "");
    }

    void Fly()
    {
        var copy = new Sheet().With(Picture(picture, Huge));
        mSky.Add(copy);
        inFlight++;
        copy.ScaleTo(.5f, .25f);
        copy.MoveTo(mTargetIcon.Position, .25f).Then(() =>
        {
            copy.Destroy();
            inFlight--;
            mSky.Celebrate(mTargetIcon, "sound_StarArrival");
        });
    }
}
