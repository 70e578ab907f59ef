using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>The sweets of this Halloween, and four lanterns on the way to the last present. The little ghost likes to be tapped. Nothing opens it yet.</summary>
public sealed partial class HallowCollectWindow : PrizeWindow
{
    const float Grows = .6f;
    /// <summary>Pictures of the bucket, from empty to full.</summary>
    const int Fullest = 4;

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
        mSky.Clear();
    }

    protected override void Refresh()
    {
        base.Refresh();
        var (targets, progress) = (Halloween.StageTargets, Halloween.Progress);
        var last = targets[^1];
        foreach (var (stage, lantern) in mTargetNumList.Index())
            lantern.Show(targets[stage], (float)targets[stage] / last, progress >= targets[stage], stage < Halloween.HasGetPrizeCount);
        mNext.Clear();
        if (Halloween.HasGetPrizeCount < HallowCollectManager.Prizes.Count) mNext.Add(Items(HallowCollectManager.Prizes[Halloween.HasGetPrizeCount].ToPrizes(), Normal));
        mProgress.Show(progress, last, Grows);
        mBucket.Image = $"treat/bucket-{Math.Clamp((Fullest * progress + last - 1) / last, 0, Fullest)}";
        mGhost.Figure.Play(Mood, loops: true);
    }

    /// <summary>It can't wait for the player to open a present.</summary>
    string Mood => CanClaim ? "cheer" : "idle";

    void SayBoo()
    {
        const float untilBoo = .5f;
        if (mGhost.Figure.Does == "boo") return;
        PlayClick();
        mGhost.Figure.Play("boo");
        mGhost.Figure.Queue(Mood, loops: true);
        After(untilBoo, () => mSky.Burst("treat-toss", on: mBucket));
    }
}
