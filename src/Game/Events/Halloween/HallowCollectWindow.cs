using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Window of the Halloween event: the number of collected sweets, and a lantern for each of the four presents. A tap on the ghost plays an
/// animation. Nothing opens the window yet.
/// </summary>
public sealed partial class HallowCollectWindow : PrizeWindow
{
    /// <summary>Seconds that the progress bar takes to grow.</summary>
    const float GrowSeconds = .6f;
    /// <summary>Number of the picture that shows the full bucket; 0 is the empty one.</summary>
    const int FullBucket = 4;

    static HallowCollectManager Halloween => HallowCollectManager.Instance;

    protected override void OnCreated()
    {
        foreach (var (stage, lantern) in mTargetNumList.Index())
            lantern.OnTap(() => mBubble.ShowPrizes(lantern, HallowCollectManager.Prizes[stage].ToPrizes()));
        ButtonListener.Get(mGhost, scaleOnPress: false).onClick = _ => SayBoo();
    }

    protected override RewardBundle ClaimPrize() => Halloween.ClaimPrize();

    protected override void OnHidden()
    {
        base.OnHidden();
        mOverlay.Clear();
    }

    protected override void Refresh()
    {
        base.Refresh();
        var (targets, progress) = (Halloween.StageTargets, Halloween.Progress);
        var last = targets[^1];
        foreach (var (stage, lantern) in mTargetNumList.Index())
            lantern.Show(targets[stage], (float)targets[stage] / last, progress >= targets[stage], stage < Halloween.HasGetPrizeCount);
        mNext.Clear();
        if (Halloween.HasGetPrizeCount < HallowCollectManager.Prizes.Count)
            mNext.Add(Items(HallowCollectManager.Prizes[Halloween.HasGetPrizeCount].ToPrizes(), Normal));
        mProgress.Show(progress, last, GrowSeconds);
        mBucket.Image = $"treat/bucket-{Math.Clamp((FullBucket * progress + last - 1) / last, 0, FullBucket)}";
        mGhost.Figure.Play(Mood, loops: true);
    }

    /// <summary>Animation of the ghost, which cheers while a present can be opened.</summary>
    string Mood => CanClaim ? "cheer" : "idle";

    void SayBoo()
    {
        const float untilBoo = .5f;
        if (mGhost.Figure.CurrentAnimation == "boo") return;
        PlayClick();
        mGhost.Figure.Play("boo");
        mGhost.Figure.Queue(Mood, loops: true);
        After(untilBoo, () => mOverlay.Burst("treat-toss", on: mBucket));
    }
}
