using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// The player's figure in <see cref="WinningStreakWindow"/>: a portrait with the number of wins in a row, which climbs and falls.
/// </summary>
public sealed class WinningStreakAin : Node
{
    const float LeanAngle = 15, HopPerSpeed = .05f;

    readonly Picture mRays = new("ui/rays-day") { Width = 320, Floats = true };
    readonly SeatedCharacter mImageIcon = new("friend/cup", width: 136, head: .86f) { Height = 190 };
    readonly Badge mTextProgress = Badge(Red);
    readonly Dizziness mStars = new();
    /// <summary>Nested nodes for two independent animations: the first leans, the second bounces.</summary>
    readonly Node mGroup_1 = new(), mGroup_2 = new();

    public WinningStreakAin() => Add(
        mRays,
        mGroup_1.With(mGroup_2.With(mImageIcon, mTextProgress.At(Bottom, over: 4))),
        mStars.At(Top, over: 26));

    protected override void OnCreated()
    {
        mRays.Attach(new LightSelfRotate());
        mImageIcon.Attach(new Hopping());
    }

    protected override void OnShown()
    {
        mImageIcon.ShowPlayer();
        mRays.Alpha = 1;
    }

    protected override void OnHidden()
    {
        mStars.Active = false;
        mRays.KillTweens();
        mGroup_1.KillTweens();
        mGroup_2.KillTweens();
        (mGroup_1.Turn, mGroup_2.Scale, mGroup_2.Position) = (0, Vector2.One, default);
    }

    public void Show(int progress) => mTextProgress.Caption.Show(progress);

    /// <summary>Fades out the rays behind the player, when the streak is lost.</summary>
    public void FadeOutRays() => mRays.FadeTo(0, .3f);

    public void Lean() => mGroup_1.TurnTo(LeanAngle, .2f);
    public void StandUp() => mGroup_1.TurnTo(0, .2f);

    /// <summary>Shows the player landing and bouncing twice. A faster fall makes the bounces higher.</summary>
    public void Land(float speed)
    {
        var bounce = new Sequence(mGroup_2);
        Squash(.2f);
        Hop(.25f, .1f);
        Squash(.05f);
        Hop(.125f, .05f);
        Squash(.02f);
        bounce.Append(mGroup_2.ScaleTo(1, .05f).Ease(Ease.OutCubic));
        SoundThrottle.Instance.Play("win_streak_drop", .1f);
        mStars.Active = true;

        void Squash(float by) => bounce.Append(mGroup_2.ScaleTo(new Vector2(1 + by, 1 - by), .05f).Ease(Ease.OutCubic));

        void Hop(float high, float stretch) => bounce
            .Append(mGroup_2.MoveYTo(speed * HopPerSpeed * high, .1f).Ease(Ease.OutCubic))
            .Join(mGroup_2.ScaleTo(new Vector2(1 - stretch, 1 + stretch), .1f).Ease(Ease.OutCubic))
            .Append(mGroup_2.MoveYTo(0, .1f).Ease(Ease.InCubic)).Join(mGroup_2.ScaleTo(1, .1f).Ease(Ease.OutCubic));
    }
}

/// <summary>Stars that circle around a head for a while, after a fall.</summary>
sealed class Dizziness : Node
{
    const float Seconds = 2.2f, SecondsPerRound = .8f;

    readonly Picture[] stars = [.. Enumerable.Range(0, 3).Select(static _ => new Picture("ui/star") { Width = 34, Floats = true })];

    public Dizziness()
    {
        Active = false;
        Add(stars);
    }

    protected override void OnShown()
    {
        Alpha = 0;
        new Sequence(this).Append(FadeTo(1, .2f)).Pause(Seconds).Append(FadeTo(0, .4f)).Call(() => Active = false);
    }

    protected override void OnHidden() => KillTweens();

    protected override void OnUpdate()
    {
        for (var i = 0; i < stars.Length; i++)
        {
            var (y, x) = MathF.SinCos(MathF.Tau * (Clock.IdleTime / SecondsPerRound + (float)i / stars.Length));
            (stars[i].Position, stars[i].Scale) = (new(x * 66, y * 16), new(1 - y * .25f));
        }
    }
}
