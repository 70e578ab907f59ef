using System.Numerics;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// A wheel of fortune. Only the disc with the prizes turns; rim, lamps and pointer stand still. The prizes are placed counterclockwise.
/// </summary>
public sealed class Wheel : Node
{
    const float Side = 610;
    /// <summary>Distances of the prizes and of the pointer from the middle.</summary>
    const float ToPrizes = 151, ToPointer = 299;
    /// <summary>Total width of the texts of all prizes.</summary>
    const float TextWidth = 510;
    const int PegsPerPlace = 3;
    /// <summary>Range of the random top speed of a spin, in degrees per second.</summary>
    const float MinTopSpeed = 600, MaxTopSpeed = 800;

    readonly int places;
    readonly float firstPlace;
    readonly Node[] prizes;
    readonly Picture[] mIconList;
    readonly Text[] mTextNumList;
    readonly MotionBlur disc, ring;
    readonly Picture light;
    readonly TurnTableLight lamps = new();
    readonly WheelPointer pointer = new() { Position = new(0, ToPointer) };
    readonly Space overlay = Overlay();

    /// <summary>Current angle of the disc, in degrees clockwise.</summary>
    double angle;

    /// <param name="places">Number of prizes.</param>
    /// <param name="first">Number of places between the pointer and the first prize while the angle of the disc is 0.</param>
    public Wheel(int places, float first)
    {
        (this.places, firstPlace) = (places, first);
        Width = Height = Side;
        var prizeRing = new Node();
        (prizes, mIconList, mTextNumList) = (new Node[places], new Picture[places], new Text[places]);
        for (var i = 0; i < places; i++)
        {
            var turn = (float)AngleOf(i);
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            mIconList[i] = new("ui/blank") { Width = places > 8 ? 76 : 88 };
            mTextNumList[i] = Label(Violet, size: places > 8 ? Normal : Large);
            mTextNumList[i].Width = TextWidth / places;
            prizes[i] = Column(mIconList[i], mTextNumList[i]).Gap(Small);
            prizeRing.Add(new Node { Floats = true, Turn = turn, Position = new Vector2(-sin, cos) * ToPrizes }.With(prizes[i]));
        }
        light = new($"luck/wheel-{places}-lit") { Alpha = 0 };
        disc = new(Picture($"luck/wheel-{places}"), isSolid: true);
        ring = new(prizeRing, isSolid: false);
        Add(
            disc.At(Middle, over: 0),
            ring.At(Middle, over: 0),
            light.At(Middle, over: 0),
            Picture("luck/wheel-rim").At(Middle, over: 0),
            lamps,
            Picture("luck/hub", Huge).At(Middle, over: 0),
            pointer,
            overlay);
        SetAngle(AngleOf(0));                                // the best prize is below the pointer at first
    }

    /// <summary>Returns the angle of the disc at which the given prize is below the pointer.</summary>
    double AngleOf(int place) => 360d / places * (place + firstPlace);

    public void Show(int place, Prize prize)
    {
        mIconList[place].Image = prize.Picture;
        mTextNumList[place].Show(prize.Count);
    }

    /// <summary>Shows the main prize as a text over a larger picture, instead of a number.</summary>
    public void ShowGreat(int place, string picture, string say)
    {
        mIconList[place].Image = picture;
        mTextNumList[place].Localise(say).Width = 2.2f * TextWidth / places;
        mTextNumList[place].ToBack();
    }

    /// <param name="step">Degrees that the disc has turned since the last frame.</param>
    void SetAngle(double angle, double step = 0)
    {
        this.angle = angle;
        foreach (var part in (ReadOnlySpan<MotionBlur>)[disc, ring]) part.SetAngle(Turned, -(float)step);
    }

    /// <summary>Current angle in the form that <see cref="Node.Turn"/> uses: counterclockwise.</summary>
    public float Turned => -(float)(angle % 360);

    /// <summary>
    /// Turns the wheel until the given prize is below the pointer. If the wheel is hidden during the animation, it stops there at once.
    /// </summary>
    public IEnumerator<Wait> SpinTo(int place)
    {
        var spin = new WheelSpin(angle, AngleOf(place), Dice.Looks.Between(MinTopSpeed, MaxTopSpeed));
        try
        {
            AudioManager.Instance.PlaySound("sound_wheel_start");
            for (var (began, state) = (Clock.Time, SpinState.speedUp); state != SpinState.none;)
            {
                yield return Wait.Frame;
                var before = angle;
                (var now, state) = spin.After(Clock.Time - began);
                SetAngle(now, now - before);
                pointer.OnPegsMoved(PegsAt(before), PegsAt(now));
                lamps.RunWith(now);
            }
        }
        finally { SetAngle(AngleOf(place)); }
    }

    /// <summary>
    /// Returns how many pegs have passed the pointer. When the wheel stands at a prize, the pointer is in the middle between two pegs.
    /// </summary>
    double PegsAt(double angle) => (angle - AngleOf(0)) * PegsPerPlace * places / 360 + .5;

    /// <summary>Plays the animation of the prize at which the wheel has stopped.</summary>
    public void Celebrate(int place)
    {
        const float seconds = 1, blink = .18f;
        var prize = prizes[place];
        AudioManager.Instance.PlaySound("sound_wheel_stop");
        lamps.FlashUp(seconds);
        overlay.Burst("luck", new(0, ToPrizes));
        if (place == 0) overlay.Burst("confetti", new(0, Side), seconds: 6);
        ShakeManager.Instance.Shake();
        var blinks = new Sequence(light);
        for (var i = 0; i < 3; i++) blinks.Append(light.FadeTo(1, blink / 2)).Append(light.FadeTo(.4f, blink));
        blinks.Append(light.FadeTo(1, blink)).Pause(seconds).Append(light.FadeTo(0, blink));
        new Sequence(prize)
            .Append(prize.ScaleTo(1.35f, .15f).Ease(Ease.OutSine))
            .Append(prize.ScaleTo(1.12f, .2f).Ease(Ease.InOutSine))
            .Pause(seconds)
            .Append(prize.ScaleTo(1, .3f));
    }
}
