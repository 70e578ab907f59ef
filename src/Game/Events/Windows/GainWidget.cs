namespace Cubegrove.Game.Events;

/// <summary>
/// Base of animations that an event shows over <see cref="LevelFlow.VictoryWindow"/>: the
/// items collected in the level fly to their counter. The node removes itself afterwards.
/// </summary>
public abstract class GainWidget : Node
{
    const float Shade = .8f, FadeSeconds = .3f, FlightSeconds = .25f;
    const int MaxCopies = 10;
    protected const float SecondsBetweenFlights = .1f;

    readonly string picture;
    readonly Darkness mImageBlack = new() { BlocksTaps = false, Alpha = Shade };      // taps reach the window behind it
    readonly Node mTargetIcon;
    /// <summary>Picture of an item, with the number of collected items.</summary>
    protected readonly Sheet mItem = new() { Scale = new(1.4f) };
    protected readonly Text mTextNum = Golden(Huge);
    protected readonly Space mOverlay = Overlay();
    int inFlight;

    /// <param name="target">Node with the counter.</param>
    /// <param name="icon">Part of the target to which the items fly. If null, they fly to its middle.</param>
    protected GainWidget(string picture, Node target, Node? icon = null)
    {
        (this.picture, mTargetIcon) = (picture, icon ?? target);
        (Floats, Wide, Tall, Alpha) = (true, true, true, 0);
        Add(mImageBlack, mOverlay.With(
            new Sheet { Position = new(0, 330) }.With(target),
            mItem.With(Column(Picture(picture, Huge), mTextNum).Gap(Small))));
    }

    /// <summary>
    /// Number of pictures that fly, from 1 to 10, even if more items were collected. Must be set before <see cref="Prepare"/> ends.
    /// </summary>
    protected int Copies { get; set => field = Math.Clamp(value, 1, MaxCopies); }

    /// <summary>Animation between the fade-in and the first flight.</summary>
    protected abstract IEnumerator<Wait> Prepare();
    protected virtual void OnArrived() { }
    /// <summary>False while the number on the counter is still rising.</summary>
    protected virtual bool IsCounted => true;

    protected override void OnShown() => Run(ShowAll());

    IEnumerator<Wait> ShowAll()
    {
        yield return Wait.Seconds(2);                        // the window first shows the stars of the level
        yield return FadeTo(1, FadeSeconds);
        yield return Wait.For(Prepare());
        for (var remaining = Copies; remaining > 0; remaining--)
        {
            Fly();
            if (remaining == 1) mItem.Active = false;
            yield return Wait.Seconds(SecondsBetweenFlights);
        }
        yield return Wait.Until(() => inFlight == 0 && IsCounted);
        yield return FadeTo(0, FadeSeconds);
        Destroy();
    }

    void Fly()
    {
        var copy = new Sheet().With(Picture(picture, Huge));
        mOverlay.Add(copy);
        inFlight++;
        copy.ScaleTo(.5f, FlightSeconds);
        copy.MoveTo(copy.PositionOn(mTargetIcon), FlightSeconds).Then(() =>
        {
            copy.Destroy();
            inFlight--;
            mOverlay.Celebrate(mTargetIcon, "sound_StarArrival");
            OnArrived();
        });
    }
}
