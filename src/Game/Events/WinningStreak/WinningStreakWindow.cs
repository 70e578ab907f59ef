using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Shows the player climbing a stalk, one step for each level won in a row. Opens in the state that the player saw last, then animates what
/// has happened since: the player climbs to new gifts, or falls.
/// </summary>
public sealed partial class WinningStreakWindow : WindowBase, IHidesCoins
{
    const float StepHeight = 150;
    /// <summary>In units per second, and for the acceleration in units per second squared.</summary>
    const float ClimbSpeed = 250, FallAcceleration = 2000, MaxFallSpeed = 20000;
    /// <summary>Number of steps for one picture of the stalk, which winds around once in it.</summary>
    const int StepsPerTurn = 4;
    /// <summary>Place of the player on the screen, as a fraction of its height from the top.</summary>
    const float PlayerOnScreen = .62f;

    WinningStreakLvPoint[] points = [];
    WinningStreakPrizeElement[] prizes = [];

    static WinningStreakDataManager Streak => WinningStreakDataManager.Instance;

    protected override void OnShown()
    {
        if (points.Length != Streak.MaxProgress) Build();
        foreach (var point in points) point.SetPassed(point.Number <= Streak.ShownProgress);
        ShowGifts();
        RunningGame.Current.Screen.Layout();                 // scrolling needs the height of the content
        ShowPlayerAt(Streak.ShownProgress * StepHeight);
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

    // ---- the route

    void Build()
    {
        foreach (var part in (Node[])[mLeaves, mStalk, mContent, mPrizes]) part.Clear();
        var last = Streak.MaxPrizeCount - 1;
        prizes = [.. WinningStreakDataManager.Prizes.Take(Streak.MaxPrizeCount)
            .Select((prize, i) => new WinningStreakPrizeElement(prize, isLast: i == last))];
        landscape.Steps = points = [.. Enumerable.Range(1, Streak.MaxProgress).Select(BuildPoint)];
        mContent.Add(new Node { Height = 2 * StepHeight });        // room for the cloud at the top
        mContent.Add([.. points.Reverse()]);
        mContent.Add(new Node { Height = StepHeight });            // the ground, where the player begins
        for (var turn = 0; turn <= points.Length / StepsPerTurn + 1; turn++)
            mStalk.Add(new Picture("streak/stalk") { Height = StepHeight * StepsPerTurn, Scale = new(1, 1.004f) });
        mStalk.Position.Y = -StepHeight;
        // gifts lie on the side where the picture of the stalk has no leaf
        foreach (var prize in prizes)
            AddPrize(prize, isLeft: (points.Length - prize.Prize.Step) % StepsPerTurn is 0 or 3, isLast: prize == prizes[^1]);
    }

    WinningStreakLvPoint BuildPoint(int number) =>
        new WinningStreakLvPoint { Wide = true, Height = StepHeight }.Show(number, prizes.Any(prize => prize.Prize.Step == number));

    void AddPrize(WinningStreakPrizeElement prize, bool isLeft, bool isLast)
    {
        var (side, height) = (isLeft ? -1 : 1, prize.Prize.Step * StepHeight);
        var ground = isLast
            ? new Picture("streak/cloud") { Width = 600, Position = new(0, height + 110) }
            : new Picture("streak/leaf") { Width = 330, Position = new(side * 158, height), Scale = new(side, 1) };
        (isLast ? mPrizes : mLeaves).Add(ground.In(Bottom));
        prize.Position = isLast ? new(0, height + 240) : new(side * 208, height + 62);
        mPrizes.Add(prize.In(Bottom));
        prize.mButtonBox.OnTap(() => mBubble.ShowPrizes(prize.mButtonBox, prize.Prize.Goods.ToPrizesCoinsFirst()));
    }

    /// <summary>Shows the player at a height, and scrolls there.</summary>
    void ShowPlayerAt(float height)
    {
        mAinIcon.Position.Y = height;
        mAinIcon.Show((int)MathF.Round(height / StepHeight));
        mScrollRect.Offset = OffsetFor(height);
    }

    float OffsetFor(float height)
    {
        var fromTop = UnderTitle + (points.Length + 2.5f) * StepHeight - height;
        return Math.Clamp(fromTop - mScrollRect.Box.Height * PlayerOnScreen, 0, mScrollRect.MaxOffset);
    }

    // ---- animation of what has happened since the player last saw the window

    IEnumerator<Wait> Play()
    {
        var (to, isFirst) = (Streak.Progress, Streak.TakeFirstShow());
        if (isFirst) yield return Wait.For(ShowWholeRoute());
        if (to != Streak.ShownProgress)
        {
            yield return Wait.Seconds(.5f);
            mAinIcon.Lean();
            yield return Wait.For(to > Streak.ShownProgress ? Climb(to * StepHeight) : Fall(to * StepHeight));
            mAinIcon.StandUp();
            Streak.ShownProgress = to;
        }
        if (!isFirst) yield return Wait.For(OpenGifts());
        IsBlocked = false;
    }

    /// <summary>Scrolls from the last gift down to the player, to show everything that can be won.</summary>
    IEnumerator<Wait> ShowWholeRoute()
    {
        var end = mScrollRect.Offset;
        mScrollRect.Offset = 0;
        yield return Wait.Seconds(.5f);
        Tween.To(mScrollRect, 2, float.Lerp, () => mScrollRect.Offset, offset => mScrollRect.Offset = offset, end).Ease(Ease.InCubic);
        yield return Wait.Seconds(2);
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
        mAinIcon.FadeOutRays();
        for (var speed = 0f; ;)
        {
            speed = MathF.Min(speed + FallAcceleration * Clock.Passed, MaxFallSpeed);
            Move(MathF.Max(height, mAinIcon.Position.Y - speed * Clock.Passed));
            if (mAinIcon.Position.Y <= height)
            {
                mAinIcon.Land(speed);
                mOverlay.Burst("streak-landing", on: mAinIcon);
                mScrollRect.Shake(.4f, MathF.Min(speed / 100, 30));
                ShakeManager.Instance.Shake();
                yield break;
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>Moves the player to a height. Buds open on the way up, and close on the way down.</summary>
    void Move(float height)
    {
        ShowPlayerAt(height);
        foreach (var point in points)
        {
            var passed = point.Number * StepHeight <= height + 1;
            if (point.IsPassed == passed) continue;
            point.Change(passed);
            mOverlay.Burst(passed ? "streak-bloom" : "streak-wilt", on: point);
            if (passed) AudioManager.Instance.PlaySound("sound_StarArrival"); else mOverlay.Burst("streak-tears", on: mAinIcon);
        }
    }

    IEnumerator<Wait> OpenGifts()
    {
        var (coinsBefore, first) = (PlayerDataManager.Instance.inventory.gold.Value, Streak.GetPrizeCount);
        var items = Streak.ClaimAll().ToItems();
        if (items.Count == 0) yield break;
        foreach (var prize in prizes[first..Streak.GetPrizeCount])
        {
            prize.Open(mOverlay);
            yield return Wait.Seconds(.2f);
        }
        yield return Wait.Seconds(.7f);
        ShowGifts();
        MultiItemGetWindow.Open(items, coinsBefore);
    }
}
