using System.Numerics;
namespace Cubegrove.Game.Rewards;

/// <summary>A wheel of fortune. Its disc turns; rim, lamps and pointer stand still. Its places follow each other against the clock.</summary>
public sealed class Wheel : Node
{
    const float Side = 610, ToPrizes = 151, ToPivot = 299;
    /// <summary>The room for numbers is that large all around.</summary>
    const float Narrow = 510;
    const int PegsPerPlace = 3;
    /// <summary>Degrees a second: no two spins are the same.</summary>
    const float LeastTopSpeed = 600, MostTopSpeed = 800;

    readonly int places;
    readonly float first;
    readonly Node[] prizes;
    readonly Picture[] mIconList;
    readonly Text[] mTextNumList;
    readonly MotionBlur disc, ring;
    readonly Picture light;
    readonly TurnTableLight lamps = new();
    readonly WheelPointer pointer = new() { Position = new(0, ToPivot) };
    readonly Space sky = Sky();

    /// <summary>How far the disc has turned.</summary>
    double angle;

    /// <param name="first">So many places before the pointer stands the first one, when the disc has not turned.</param>
    public Wheel(int places, float first)
    {
        (this.places, this.first) = (places, first);
        Width = Height = Side;
        var middle = new Node();
        (prizes, mIconList, mTextNumList) = (new Node[places], new Picture[places], new Text[places]);
        for (var i = 0; i < places; i++)
        {
            var turn = (float)AngleOf(i);
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            prizes[i] = Column(mIconList[i] = new("ui/blank") { Width = places > 8 ? 76 : 88 }, mTextNumList[i] = Label(Violet, size: places > 8 ? Normal : Large)).Gap(Small);
            mTextNumList[i].Width = Narrow / places;
            middle.Add(new Node { Floats = true, Turn = turn, Position = new Vector2(-sin, cos) * ToPrizes }.With(prizes[i]));
        }
        light = new($"luck/wheel-{places}-lit") { Alpha = 0 };
        disc = new(Picture($"luck/wheel-{places}"), covers: true);
        ring = new(middle, covers: false);
        Add(disc.At(Middle, over: 0), ring.At(Middle, over: 0), light.At(Middle, over: 0), Picture("luck/wheel-rim").At(Middle, over: 0), lamps, Picture("luck/hub", Huge).At(Middle, over: 0), pointer, sky);
        StandAt(AngleOf(0));                                 // the best prize invites
    }

    /// <summary>How far the disc has turned when that place stands under the pointer.</summary>
    double AngleOf(int place) => 360d / places * (place + first);

    public void Show(int place, Prize prize)
    {
        mIconList[place].Image = prize.Picture;
        mTextNumList[place].Show(prize.Count);
    }

    /// <summary>The one of which everybody dreams: a word over a picture, where there is more room for it.</summary>
    public void ShowGreat(int place, string picture, string say)
    {
        mIconList[place].Image = picture;
        mTextNumList[place].Say(say).Width = 2.2f * Narrow / places;
        mTextNumList[place].ToBack();
    }

    /// <param name="swept">So far it has turned since the last step.</param>
    void StandAt(double angle, double swept = 0)
    {
        this.angle = angle;
        foreach (var part in (ReadOnlySpan<MotionBlur>)[disc, ring]) part.StandAt(Turned, -(float)swept);
    }

    /// <summary>Against the clock, as all turns are.</summary>
    public float Turned => -(float)(angle % 360);

    /// <summary>Turns until that place stands under the pointer. Whoever hides it meanwhile finds it standing there.</summary>
    public IEnumerator<Wait> SpinTo(int place)
    {
        var spin = new WheelSpin(angle, AngleOf(place), Dice.Looks.Between(LeastTopSpeed, MostTopSpeed));
        try
        {
            AudioManager.Instance.PlaySound("sound_wheel_start");
            for (var (began, state) = (Clock.Time, SpinState.speedUp); state != SpinState.none;)
            {
                yield return Wait.Frame;
                var before = angle;
                (var now, state) = spin.After(Clock.Time - began);
                StandAt(now, now - before);
                pointer.Feel(PegsAt(before), PegsAt(now));
                lamps.RunWith(now);
            }
        }
        finally { StandAt(AngleOf(place)); }
    }

    /// <summary>So many have gone by under the pointer; none is there when it stands on a place.</summary>
    double PegsAt(double angle) => (angle - AngleOf(0)) * PegsPerPlace * places / 360 + .5;

    /// <summary>Over the prize on which it has stopped.</summary>
    public void Rejoice(int place)
    {
        const float seconds = 1, blink = .18f;
        var prize = prizes[place];
        AudioManager.Instance.PlaySound("sound_wheel_stop");
        lamps.FlashUp(seconds);
        sky.Burst("luck", new(0, ToPrizes));
        if (place == 0) sky.Burst("confetti", new(0, Side), seconds: 6);
        ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
        var blinks = new Sequence(light);
        for (var i = 0; i < 3; i++) blinks.Append(light.FadeTo(1, blink / 2)).Append(light.FadeTo(.4f, blink));
        blinks.Append(light.FadeTo(1, blink)).Pause(seconds).Append(light.FadeTo(0, blink));
        new Sequence(prize).Append(prize.ScaleTo(1.35f, .15f).Ease(Ease.OutSine)).Append(prize.ScaleTo(1.12f, .2f).Ease(Ease.InOutSine)).Pause(seconds).Append(prize.ScaleTo(1, .3f));
    }
}
