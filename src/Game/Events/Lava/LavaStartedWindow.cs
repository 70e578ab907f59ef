namespace Cubegrove.Game.Events;

partial class LavaStartedWindow
{
    readonly Text mTextProgress = Golden(Huge);
    readonly Node mImage_Progress, mProgress_Group, mDesc = Toast(Label(Violet, "LavaStartDesc"));

    public LavaStartedWindow() : base("LavaTittle", "TapToContinue", rows: 5) => FillAround(
        mImage_Progress = new Picture("ui/pill") { Width = 300, Pad = new(18, 8) }.With(
            mProgress_Group = Row(Picture("ui/tab-team"), mTextProgress, Label(Violet, size: Large).Show($"/{LavaActivityManager.All}")).Gap(Small)),
        mDesc, Bottom);
}

/// <summary>All come together for a new run, until there are a hundred.</summary>
public sealed partial class LavaStartedWindow : LavaCrowdWindow
{
    protected override void OnShown()
    {
        GameUtils.Reveal(mImage_Prize, mImage_Progress, mDesc);
        OfferToClose(after: 1.8f);
        var friends = mContent.Show(LavaActivityManager.Instance.GetUsers());
        Come(friends, 1);
        After(.5f, () =>
        {
            Tween.To(this, 1.5f, float.Lerp, static () => 1f, count => Come(friends, count), LavaActivityManager.All).Ease(Ease.InCubic);
            Beat();
        });
    }

    void Come(IReadOnlyList<Node> friends, float count)
    {
        mTextProgress.Show((int)count);
        for (var i = 0; i < friends.Count; i++) friends[i].Active |= i <= count / LavaActivityManager.All * friends.Count;
    }

    /// <summary>The number's heart beats faster than it can count.</summary>
    void Beat()
    {
        const float half = .167f;
        var beat = new Sequence(mProgress_Group);
        for (var i = 0; i < 4; i++) beat.Append(mProgress_Group.ScaleTo(1.1f, half).Ease(Ease.OutSine)).Append(mProgress_Group.ScaleTo(1, half).Ease(Ease.OutSine));
        beat.Append(mProgress_Group.ScaleTo(1.2f, half).Ease(Ease.OutSine)).Call(() => mSky.Celebrate(mProgress_Group, "sound_turn_table_result"))
            .Append(mProgress_Group.ScaleTo(1, half).Ease(Ease.OutSine));
    }
}
