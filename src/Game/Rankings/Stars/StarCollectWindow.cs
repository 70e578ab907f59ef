using System.Numerics;
namespace Cubegrove.Game.Rankings;

/// <summary>Lets up to three won stars fly over the screen, one after the other.</summary>
public sealed class StarCollectWindow : WindowBase
{
    const float Distance = 110, Up = 80, Down = 100, SecondsBetweenStars = .2f;

    readonly Space mStars = Overlay();

    public StarCollectWindow() => FillStage(mStars);

    /// <summary>Starts the animation. Both positions are relative to the middle of the screen.</summary>
    public void Show(int count, Vector2 from, Vector2 to, Action? done = null)
    {
        SetOnClosed(done);
        var flying = count;
        for (var i = 0; i < count; i++)
        {
            var star = new Sprite("ui/star") { Position = from, Alpha = 0 };
            mStars.Add(star);
            Fly(star, from + new Vector2((i - (count - 1) / 2f) * Distance, Up), to, delay: .1f + i * SecondsBetweenStars, () =>
            {
                if (--flying == 0) After(.5f, () => Active = false);
            });
        }
    }

    /// <summary>Moves a star up, then a little down, and then to its target.</summary>
    static void Fly(Sprite star, Vector2 top, Vector2 to, float delay, Action arrived) => new Sequence(star)
        .Pause(delay).Call(() =>
        {
            (star.Alpha, star.Scale) = (1, new(.1f));
            AudioManager.Instance.PlaySound("sound_StarMove");
        })
        .Append(star.MoveTo(top, .4f).Ease(Ease.InOutSine))
        .Join(star.ScaleTo(.65f, .4f).Ease(Ease.OutBack))
        .Join(star.TurnBy(-90, .4f).Ease(Ease.Linear))
        .Pause(.2f)
        .Append(star.MoveYTo(top.Y - Down, .4f).Ease(Ease.OutSine))
        .Join(star.TurnBy(90, .4f).Ease(Ease.Linear))
        .Append(star.MoveTo(to, .6f).Ease(Ease.OutSine))
        .Join(star.TurnBy(360, .6f).Ease(Ease.Linear))
        .Join(star.ScaleTo(.4f, .6f).Ease(Ease.OutSine))
        .Then(() =>
        {
            star.Destroy();
            AudioManager.Instance.PlaySound("sound_StarArrival");
            arrived();
        });
}
