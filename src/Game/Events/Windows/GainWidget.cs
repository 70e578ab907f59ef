namespace Cubegrove.Game.Events;

/// <summary>Base of what events show over the window of a won level: what that has brought them flies to where it is counted. Then all of it goes.</summary>
public abstract class GainWidget : Node
{
    const float Shade = .8f, Fades = .3f, Flight = .25f;
    const int MostCopies = 10;
    protected const float Between = .1f;

    readonly string picture;
    readonly Darkness mImageBlack = new() { TakesTaps = false, Alpha = Shade };       // who is in a hurry goes on
    readonly Node mTargetIcon;
    /// <summary>One of what flies, and how many there are.</summary>
    protected readonly Sheet mItem = new() { Scale = new(1.4f) };
    protected readonly Text mTextNum = Golden(Huge);
    protected readonly Space mSky = Sky();
    int inFlight;

    /// <param name="target">Where it is counted; they land on its icon.</param>
    protected GainWidget(string picture, Node target, Node? icon = null)
    {
        (this.picture, mTargetIcon) = (picture, icon ?? target);
        (Floats, Wide, Tall, Alpha) = (true, true, true, 0);
        Add(mImageBlack, mSky.With(new Sheet { Position = new(0, 330) }.With(target), mItem.With(Column(Picture(picture, Huge), mTextNum).Gap(Small))));
    }

    /// <summary>One at least, and not more than the eye can follow.</summary>
    protected int Copies { get; set => field = Math.Clamp(value, 1, MostCopies); }

    /// <summary>When it can be seen, before the first one sets out.</summary>
    protected abstract IEnumerator<Wait> Prepare();
    protected virtual void OnArrived() { }
    protected virtual bool IsCounted => true;

    protected override void OnShown() => Run(ShowAll());

    IEnumerator<Wait> ShowAll()
    {
        yield return Wait.Seconds(2);
        yield return FadeTo(1, Fades);
        yield return Wait.For(Prepare());
        for (var left = Copies; left > 0; left--)
        {
            Fly();
            if (left == 1) mItem.Active = false;
            yield return Wait.Seconds(Between);
        }
        yield return Wait.Until(() => inFlight == 0 && IsCounted);
        yield return FadeTo(0, Fades);
        Destroy();
    }

    void Fly()
    {
        var copy = new Sheet().With(Picture(picture, Huge));
        mSky.Add(copy);
        inFlight++;
        copy.ScaleTo(.5f, Flight);
        copy.MoveTo(copy.PositionOn(mTargetIcon), Flight).Then(() =>
        {
            copy.Destroy();
            inFlight--;
            mSky.Celebrate(mTargetIcon, "sound_StarArrival");
            OnArrived();
        });
    }
}
