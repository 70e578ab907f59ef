using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>
/// Animation of the tickets won since the window was last open:
/// they are counted one by one, the player moves on along the stages, and tickets beyond the last stage fill the bank.
/// </summary>
partial class PassWindow
{
    const float SecondsPerTicket = .25f, ScrollSpeed = 180, MostScrollSeconds = 5;

    IEnumerator<Wait> ShowProgress()
    {
        if (mFirstGuide_BG.Active) yield return Wait.Until(() => !mFirstGuide_BG.Active);
        var (from, to) = (Pass.ShownStarNum, Pass.StarNum);
        Pass.SyncStage();
        if (from < to)
        {
            IsBlocked = true;
            yield return Wait.Seconds(.5f);
            for (var tickets = from + 1; tickets <= to; tickets++)
                yield return Wait.For(CountTicket(PassStage.At(tickets - 1), PassStage.At(tickets)));
        }
        if (climbed < Pass.Stage.Reached) yield return Wait.For(Climb(Pass.Stage.Reached));
        if (savedCoins < PassManager.BankCoins(to)) yield return Wait.For(FillBank(PassManager.BankCoins(to)));
        IsBlocked = false;
    }

    // ---- the counter at the top

    void ShowStage(PassStage stage, float seconds = 0)
    {
        (mStage.Active, mGoldIcon.Active) = (!stage.IsBonus, stage.IsBonus);
        mTextStage.Show(stage.StageIndex);
        mProgressFG.Show(stage.Progress, stage.Target, seconds);
    }

    IEnumerator<Wait> CountTicket(PassStage before, PassStage after)
    {
        if (after.StageIndex == before.StageIndex)
        {
            ShowStage(after, SecondsPerTicket);
            yield return Wait.Seconds(SecondsPerTicket);
            yield break;
        }
        mProgressFG.Show(before.Target, before.Target, SecondsPerTicket);
        yield return Wait.Seconds(SecondsPerTicket);
        ShowStage(after);
        var sign = after.IsBonus ? mGoldIcon : mStage;
        mSky.Celebrate(sign, "sound_StarArrival");
        sign.ShakeScale(.2f, .2f);
    }

    // ---- along the stages

    /// <summary>Moves the player on to a stage: the marker opens, the list scrolls, and the marker closes around the new stage.</summary>
    IEnumerator<Wait> Climb(int stage)
    {
        IsBlocked = true;
        yield return Wait.Seconds(.3f);
        FindRow(marked)?.OpenMarker();
        marked = null;
        ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
        yield return Wait.Seconds(.5f);

        var start = mScrollRect.Offset;
        mScrollRect.ScrollTo(stage);
        var end = mScrollRect.Offset;
        mScrollRect.Offset = start;
        var seconds = Math.Clamp(MathF.Abs(end - start) / ScrollSpeed, .6f, MostScrollSeconds);
        Tween.To(this, seconds, float.Lerp, () => mScrollRect.Offset, offset => mScrollRect.Offset = offset, end).Ease(Ease.Linear);
        yield return Tween.To(this, seconds, float.Lerp, () => climbed, ClimbTo, stage).Ease(Ease.Linear);

        marked = stage;
        Refresh();
        RunningGame.Current.Screen.Layout();
        if (stage < PassStage.Count) FindRow(stage)?.CloseMarker();
        ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
        yield return Wait.Seconds(.5f);
    }

    /// <summary>Shows the player between two stages. Prizes can be claimed as soon as the player has passed their stage.</summary>
    void ClimbTo(float place)
    {
        var isPast = (int)place > (int)climbed;
        climbed = place;
        if (isPast) Refresh();
        foreach (var row in mScrollRect.Children)
            if (row is PassElement { Active: true } stage) stage.ShowClimbed(place);
    }

    PassElement? FindRow(int? stage) =>
        mScrollRect.Children.ToArray().OfType<PassElement>().FirstOrDefault(row => row.Active && row.Stage == stage);

    // ---- the bank

    /// <summary>Lets coins fly from the counter into the bank, if that is on the screen.</summary>
    IEnumerator<Wait> FillBank(int all)
    {
        const int coins = 5;
        const float between = .2f;
        if (FindRow(PassStage.Count)?.mBonusBankElement is not { } bank) yield break;
        savedCoins = all;
        var arrived = 0;
        for (var i = 0; i < coins; i++)
        {
            Fly(bank, () =>
            {
                arrived++;
                bank.Take(mSky, all);
            });
            yield return Wait.Seconds(between);
        }
        yield return Wait.Until(() => arrived == coins);
    }

    void Fly(BonusBankElement bank, Action then)
    {
        const float pace = 1400, high = 200;
        var coin = new Sheet().With(Picture("ui/coin"));
        mSky.Add(coin);
        coin.Position = coin.PositionOn(mGoldIcon);
        Vector2 target = coin.PositionOn(bank.Jar), bend = new(float.Lerp(coin.Position.X, target.X, .25f), coin.Position.Y + high);
        coin.FlyTo(target, bend, (Vector2.Distance(coin.Position, bend) + Vector2.Distance(bend, target)) / pace).Then(() =>
        {
            coin.Destroy();
            then();
        });
    }

    // ---- the guide for the first visit

    void BeginGuide()
    {
        mFirstGuide_BG.Active = true;
        mScrollRect.Offset = 0;                              // the player may have reached later stages before
        RunningGame.Current.Screen.Layout();
        var prize = FindRow(0)!.FreePrize;
        (mFirstGuide_Prize.Width, mFirstGuide_Prize.Height) = (prize.Box.Width, prize.Box.Height);
        mFirstGuide_Prize.Show(0, isReached: true);
        RunningGame.Current.Screen.Layout();
        mFirstGuide_Prize.Position = mFirstGuide_Prize.PositionOn(prize);
        mFirstGuide_Hand.PointAt(mFirstGuide_Prize.TakeButton.OnStage);
    }

    void EndGuide() => mFirstGuide_BG.Active = false;

    /// <summary>Closes the window, but not before the guide's prize is claimed.</summary>
    protected override void OnClose()
    {
        if (!mFirstGuide_BG.Active) base.OnClose();
    }
}
