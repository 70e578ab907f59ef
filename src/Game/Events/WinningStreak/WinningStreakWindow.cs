using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Each level won in a row leads one step up a stalk that grows from the garden to the stars. It opens as it was last seen, and then
/// shows what has happened since: the player climbs to new gifts, or falls.
/// </summary>
public sealed partial class WinningStreakWindow : WindowBase, ICoversCoins
{
    const float Step = 150;
    /// <summary>In units a second.</summary>
    const float ClimbSpeed = 250, FallGrowth = 2000, FallSpeed = 20000;
    /// <summary>One turn of the stalk.</summary>
    const int StepsPerTurn = 4;
    /// <summary>Where the player stands on the screen, from above.</summary>
    const float Eye = .62f;

    WinningStreakLvPoint[] points = [];
    WinningStreakPrizeElement[] prizes = [];

    static WinningStreakDataManager Streak => WinningStreakDataManager.Instance;

    protected override void OnCreated() => mScrollRect.Moved += ShowHeight;

    protected override void OnShown()
    {
        if (points.Length != Streak.MaxProgress) Build();
        foreach (var point in points) point.SetPassed(point.Number <= Streak.ShownProgress);
        ShowGifts();
        RunningGame.Current.Screen.Layout();                 // now the way has its length
        Place(Streak.ShownProgress * Step);
        IsBlocked = true;
        Run(Play());
    }

    protected override void OnHidden()
    {
        mAinIcon.KillTweens();
        mScrollRect.KillTweens();
        mScrollRect.Position = default;
    }

    void ShowGifts()
    {
        for (var i = 0; i < prizes.Length; i++) prizes[i].Refresh(hasGetPrize: i < Streak.GetPrizeCount, isNext: i == Streak.GetPrizeCount);
    }

    // ---- the way

    void Build()
    {
        foreach (var part in (Node[])[mLeaves, mStalk, mContent, mPrizes]) part.Clear();
        prizes = [.. WinningStreakDataManager.Prizes.Take(Streak.MaxPrizeCount).Select((prize, i) => new WinningStreakPrizeElement(prize, isLast: i == Streak.MaxPrizeCount - 1))];
        points = [.. Enumerable.Range(1, Streak.MaxProgress).Select(number => new WinningStreakLvPoint { Wide = true, Height = Step }.Show(number, prizes.Any(prize => prize.Prize.Step == number)))];
        mContent.Add(new Node { Height = 2 * Step });        // for the cloud
        mContent.Add([.. points.Reverse()]);
        mContent.Add(new Node { Height = Step });            // where everybody begins
        for (var turn = 0; turn <= points.Length / StepsPerTurn + 1; turn++) mStalk.Add(new Picture("streak/stalk") { Height = Step * StepsPerTurn, Scale = new(1, 1.004f) });
        mStalk.Position.Y = -Step;
        // left or right: where the stalk itself has no leaf
        foreach (var prize in prizes) Lay(prize, isLeft: (points.Length - prize.Prize.Step) % StepsPerTurn is 0 or 3, isLast: prize == prizes[^1]);
    }

    void Lay(WinningStreakPrizeElement prize, bool isLeft, bool isLast)
    {
        var (side, height) = (isLeft ? -1 : 1, prize.Prize.Step * Step);
        var ground = isLast
            ? new Picture("streak/cloud") { Width = 600, Position = new(0, height + 110) }
            : new Picture("streak/leaf") { Width = 330, Position = new(side * 158, height), Scale = new(side, 1) };
        (isLast ? mPrizes : mLeaves).Add(ground.In(Bottom));
        prize.Position = isLast ? new(0, height + 240) : new(side * 208, height + 62);
        mPrizes.Add(prize.In(Bottom));
        prize.mButtonBox.OnTap(() => mBubble.ShowPrizes(prize.mButtonBox, prize.Prize.Goods.ToLines()));
    }

    /// <summary>The player stands there, and the eye is on him.</summary>
    void Place(float height)
    {
        mAinIcon.Position.Y = height;
        mAinIcon.Show((int)MathF.Round(height / Step));
        mScrollRect.Offset = OffsetFor(height);
        ShowHeight();
    }

    float OffsetFor(float height) => Math.Clamp(UnderTitle + (points.Length + 2.5f) * Step - height - mScrollRect.Box.Height * Eye, 0, mScrollRect.Furthest);

    /// <summary>The garden sinks, then the clouds do. What is out of sight isn't drawn.</summary>
    void ShowHeight()
    {
        country.Sink();
        foreach (var point in points) point.Seen = MathF.Abs(point.Box.Centre.Y + UnderTitle - mScrollRect.Offset - mScrollRect.Box.Height / 2) < mScrollRect.Box.Height / 2 + Step;
    }

    // ---- what has happened since

    IEnumerator<Wait> Play()
    {
        var to = Streak.Progress;
        if (Streak.TakeFirstShow())
        {
            yield return Wait.For(LookDown());
            yield break;
        }
        if (to != Streak.ShownProgress)
        {
            yield return Wait.Seconds(.5f);
            mAinIcon.Lean();
            yield return Wait.For(to > Streak.ShownProgress ? Climb(to * Step) : Fall(to * Step));
            mAinIcon.StandUp();
            Streak.ShownProgress = to;
        }
        yield return Wait.For(OpenGifts());
        IsBlocked = false;
    }

    /// <summary>All that can be won on this way, from the greatest gift down to the player.</summary>
    IEnumerator<Wait> LookDown()
    {
        var end = mScrollRect.Offset;
        mScrollRect.Offset = 0;
        yield return Wait.Seconds(.5f);
        Tween.To(mScrollRect, 2, float.Lerp, () => mScrollRect.Offset, offset => mScrollRect.Offset = offset, end).Ease(Ease.InCubic);
        yield return Wait.Seconds(2);
        IsBlocked = false;
    }

    IEnumerator<Wait> Climb(float height)
    {
        var seconds = (height - mAinIcon.Position.Y) / ClimbSpeed;
        Tween.To(mAinIcon, seconds, float.Lerp, () => mAinIcon.Position.Y, Move, height).Ease(Ease.OutSine);
        yield return Wait.Seconds(seconds);
    }

    IEnumerator<Wait> Fall(float height)
    {
        AudioManager.Instance.PlaySound("win_streak_fall");
        mAinIcon.LoseLight();
        for (var speed = 0f; ;)
        {
            speed = MathF.Min(speed + FallGrowth * Clock.Passed, FallSpeed);
            Move(MathF.Max(height, mAinIcon.Position.Y - speed * Clock.Passed));
            if (mAinIcon.Position.Y <= height)
            {
                mAinIcon.Land(speed);
                mSky.Burst("streak-landing", on: mAinIcon);
                mScrollRect.Shake(.4f, MathF.Min(speed / 100, 30));
                ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
                yield break;
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>Flowers open where he climbs, and close where he falls.</summary>
    void Move(float height)
    {
        Place(height);
        foreach (var point in points)
        {
            var passed = point.Number * Step <= height + 1;
            if (point.HasPass == passed) continue;
            point.Change(passed);
            mSky.Burst(passed ? "streak-bloom" : "streak-wilt", on: point);
            if (passed) AudioManager.Instance.PlaySound("sound_StarArrival"); else mSky.Burst("streak-tears", on: mAinIcon);
        }
    }

    IEnumerator<Wait> OpenGifts()
    {
        var (coinsBefore, first) = (PlayerDataManager.Instance.inventory.gold.Value, Streak.GetPrizeCount);
        var items = Streak.ClaimAll().ToItems();
        if (items.Count == 0) yield break;
        foreach (var prize in prizes[first..Streak.GetPrizeCount])
        {
            prize.Open(mSky);
            yield return Wait.Seconds(.2f);
        }
        yield return Wait.Seconds(.7f);
        ShowGifts();
        MultiItemGetWindow.Open(items, coinsBefore);
    }
}
