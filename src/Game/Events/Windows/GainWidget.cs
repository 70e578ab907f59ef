namespace Cubegrove.Game.Events;

/// <summary>
/// Base of animations that events show over the window of a won level:
/// the items that it has brought fly to the place where they are counted. The node removes itself afterwards.
/// </summary>
public abstract class GainWidget : Node
{
    const float Shade = .8f, FadeSeconds = .3f, FlightSeconds = .25f;
    const int MostCopies = 10;
    protected const float Between = .1f;

    readonly string picture;
    readonly Darkness mImageBlack = new() { BlocksTaps = false, Alpha = Shade };      // taps reach the window behind it
    readonly Node mTargetIcon;
    /// <summary>Picture of the items, with their number.</summary>
    protected readonly Sheet mItem = new() { Scale = new(1.4f) };
    protected readonly Text mTextNum = Golden(Huge);
    protected readonly Space mSky = Sky();
    int inFlight;

    /// <param name="target">Node that shows the count. Items land on its icon, or on the node itself if there is none.</param>
    protected GainWidget(string picture, Node target, Node? icon = null)
    {
        (this.picture, mTargetIcon) = (picture, icon ?? target);
        (Floats, Wide, Tall, Alpha) = (true, true, true, 0);
        Add(mImageBlack, mSky.With(
            new Sheet { Position = new(0, 330) }.With(target),
            mItem.With(Column(Picture(picture, Huge), mTextNum).Gap(Small))));
    }

    /// <summary>Number of pictures that fly: at least one, and not more than the eye can follow.</summary>
    protected int Copies { get; set => field = Math.Clamp(value, 1, MostCopies); }

    /// <summary>Runs after the node has faded in, before the first item flies.</summary>
    protected abstract IEnumerator<Wait> Prepare();
    protected virtual void OnArrived() { }
    protected virtual bool IsCounted => true;

    protected override void OnShown() => Run(ShowAll());

    IEnumerator<Wait> ShowAll()
    {
        yield return Wait.Seconds(2);
        yield return FadeTo(1, FadeSeconds);
        yield return Wait.For(Prepare());
        for (var left = Copies; left > 0; left--)
        {
            Fly();
            if (left == 1) mItem.Active = false;
            yield return Wait.Seconds(Between);
        }
        yield return Wait.Until(() => inFlight == 0 && IsCounted);
        yield return FadeTo(0, FadeSeconds);
        Destroy();
    }

    void Fly()
    {
        var copy = new Sheet().With(Picture(picture, Huge));
        mSky.Add(copy);
        inFlight++;
        copy.ScaleTo(.5f, FlightSeconds);
        copy.MoveTo(copy.PositionOn(mTargetIcon), FlightSeconds).Then(() =>
        {
            copy.Destroy();
            inFlight--;
            mSky.Celebrate(mTargetIcon, "sound_StarArrival");
            OnArrived();
        });
    }
}
