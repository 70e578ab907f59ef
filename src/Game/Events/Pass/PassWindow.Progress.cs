using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>
/// Animation of the tickets won since the window was last open. The tickets are counted one by one, the player moves on to the new stage,
/// and tickets after the last stage fill the bank.
/// </summary>
partial class PassWindow
{
    const float SecondsPerTicket = .25f, ScrollSpeed = 180, MaxScrollSeconds = 5;

    IEnumerator<Wait> ShowProgress()
    {
        while (mFirstGuide_BG.Active)
        {
            PlaceGuide();
            yield return Wait.Frame;
        }
        var (from, to) = (Pass.ShownStarNum, Pass.StarNum);
        Pass.SyncStage();
        if (from < to)
        {
            IsBlocked = true;
            yield return Wait.Seconds(.5f);
            for (var tickets = from + 1; tickets <= to; tickets++)
                yield return Wait.For(CountTicket(PassStage.At(tickets - 1), PassStage.At(tickets)));
        }
        if (shownStage < Pass.Stage.Reached) yield return Wait.For(MoveToStage(Pass.Stage.Reached));
        if (shownBankCoins < PassManager.BankCoins(to)) yield return Wait.For(FillBank(PassManager.BankCoins(to)));
        IsBlocked = false;
    }

    // ---- the counter of tickets at the top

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
        mOverlay.Celebrate(sign, "sound_StarArrival");
        sign.ShakeScale(.2f, .2f);
    }

    // ---- the player's position in the list of stages

    /// <summary>Moves the player on to a stage: the frame opens, the list scrolls, and the frame closes around the new stage.</summary>
    IEnumerator<Wait> MoveToStage(int stage)
    {
        IsBlocked = true;
        yield return Wait.Seconds(.3f);
        FindRow(framedStage)?.OpenFrame();
        framedStage = null;
        ShakeManager.Instance.Shake();
        yield return Wait.Seconds(.5f);

        var start = mScrollRect.Offset;
        mScrollRect.ScrollTo(stage);
        var end = mScrollRect.Offset;
        mScrollRect.Offset = start;
        var seconds = Math.Clamp(MathF.Abs(end - start) / ScrollSpeed, .6f, MaxScrollSeconds);
        Tween.To(this, seconds, float.Lerp, () => mScrollRect.Offset, offset => mScrollRect.Offset = offset, end).Ease(Ease.Linear);
        yield return Tween.To(this, seconds, float.Lerp, () => shownStage, MovePlayerTo, stage).Ease(Ease.Linear);

        framedStage = stage;
        Refresh();
        RunningGame.Current.Screen.Layout();
        if (stage < PassStage.Count) FindRow(stage)?.CloseFrame();
        ShakeManager.Instance.Shake();
        yield return Wait.Seconds(.5f);
    }

    /// <summary>
    /// Shows the player at a stage or between two stages. Each prize can be claimed once the player has passed its stage.
    /// </summary>
    void MovePlayerTo(float place)
    {
        var isPast = (int)place > (int)shownStage;
        shownStage = place;
        if (isPast) Refresh();
        foreach (var row in mScrollRect.Children)
            if (row is PassElement { Active: true } stage) stage.ShowPlayerAt(place);
    }

    PassElement? FindRow(int? stage) =>
        mScrollRect.Children.ToArray().OfType<PassElement>().FirstOrDefault(row => row.Active && row.Stage == stage);

    // ---- the bank

    /// <summary>Lets coins fly from the counter into the bank, if the bank is on the screen.</summary>
    IEnumerator<Wait> FillBank(int total)
    {
        const int coins = 5;
        const float secondsBetween = .2f;
        if (FindRow(PassStage.Count)?.mBonusBankElement is not { } bank) yield break;
        shownBankCoins = total;
        var arrived = 0;
        for (var i = 0; i < coins; i++)
        {
            Fly(bank, () =>
            {
                arrived++;
                bank.OnCoinArrived(mOverlay, total);
            });
            yield return Wait.Seconds(secondsBetween);
        }
        yield return Wait.Until(() => arrived == coins);
    }

    void Fly(BonusBankElement bank, Action then)
    {
        const float speed = 1400, arcHeight = 200;
        var coin = new Sheet().With(Picture("ui/coin"));
        mOverlay.Add(coin);
        coin.Position = coin.PositionOn(mGoldIcon);
        var target = coin.PositionOn(bank.CoinTarget);
        var bend = new Vector2(float.Lerp(coin.Position.X, target.X, .25f), coin.Position.Y + arcHeight);
        coin.FlyTo(target, bend, (Vector2.Distance(coin.Position, bend) + Vector2.Distance(bend, target)) / speed).Then(() =>
        {
            coin.Destroy();
            then();
        });
    }

    // ---- the guide for the first visit

    void BeginGuide()
    {
        (mFirstGuide_BG.Active, mFirstGuide_BG.Alpha) = (true, 0);
        mFirstGuide_BG.FadeTo(1, .3f);                       // together with the window
        mScrollRect.Offset = 0;                              // the player may already be at a later stage
        mFirstGuide_Prize.Show(0, isReached: true);
        RunningGame.Current.Screen.Layout();
    }

    /// <summary>Places the bright copy of the first prize over the original, which moves when the window is resized.</summary>
    void PlaceGuide()
    {
        var prize = FindRow(0)!.FreePrize;
        (mFirstGuide_Prize.Width, mFirstGuide_Prize.Height) = (prize.Box.Width, prize.Box.Height);
        mFirstGuide_Prize.Position = mFirstGuide_Prize.PositionOn(prize);
        mFirstGuide_Hand.PointAt(mFirstGuide_Prize.TakeButton.OnStage);
    }

    void EndGuide() => mFirstGuide_BG.Active = false;

    /// <summary>Closes the window, except during the guide, in which the player has to claim the first prize.</summary>
    protected override void OnClose()
    {
        if (!mFirstGuide_BG.Active) base.OnClose();
    }
}
