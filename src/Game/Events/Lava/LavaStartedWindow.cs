namespace Cubegrove.Game.Events;

partial class LavaStartedWindow
{
    readonly Text mTextProgress = Golden(Huge);
    readonly Node mImage_Progress, mProgress_Group, mDesc = Toast(Label(Violet, "LavaStartDesc"));

    public LavaStartedWindow() : base("LavaTittle", "TapToContinue", rows: 5) => FillAround(
        mImage_Progress = new Picture("ui/pill") { Width = 300, Pad = new(18, 8) }.With(
            mProgress_Group = Row(
                Picture("ui/tab-team"),
                mTextProgress,
                Label(Violet, size: Large).Show($"/{LavaActivityManager.ParticipantCount}")).Gap(Small)),
        mDesc, Bottom);
}

/// <summary>Shows the hundred participants who arrive at the lava when a new run begins.</summary>
public sealed partial class LavaStartedWindow : LavaCrowdWindow
{
    protected override void OnShown()
    {
        GameUtils.Reveal(mImage_Prize, mImage_Progress, mDesc);
        ShowCloseHint(after: 1.8f);
        var users = mContent.Show(LavaActivityManager.Instance.GetUsers());
        ShowArrived(users, 1);
        After(.5f, () =>
        {
            Tween.To(this, 1.5f, float.Lerp, static () => 1f, count => ShowArrived(users, count), LavaActivityManager.ParticipantCount)
                .Ease(Ease.InCubic);
            PulseCounter();
        });
    }

    void ShowArrived(IReadOnlyList<Node> users, float count)
    {
        mTextProgress.Show((int)count);
        for (var i = 0; i < users.Count; i++) users[i].Active |= i <= count / LavaActivityManager.ParticipantCount * users.Count;
    }

    /// <summary>Lets the counter pulse while it counts up, and celebrates at the end.</summary>
    void PulseCounter()
    {
        const float halfPulse = .167f;
        var pulse = new Sequence(mProgress_Group);
        for (var i = 0; i < 4; i++)
        {
            pulse.Append(mProgress_Group.ScaleTo(1.1f, halfPulse).Ease(Ease.OutSine));
            pulse.Append(mProgress_Group.ScaleTo(1, halfPulse).Ease(Ease.OutSine));
        }
        pulse.Append(mProgress_Group.ScaleTo(1.2f, halfPulse).Ease(Ease.OutSine))
            .Call(() => mOverlay.Celebrate(mProgress_Group, "sound_turn_table_result"))
            .Append(mProgress_Group.ScaleTo(1, halfPulse).Ease(Ease.OutSine));
    }
}
