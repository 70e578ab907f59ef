using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Shows how many crowns the player has for levels won in a row, and how many free bombs they bring.</summary>
public sealed class CrownProgress : Flow
{
    readonly Picture mPic = new("ui/crown-0") { Width = 110 }, mReward = Picture("board/bomb", Large);
    readonly Text mTextReward = Label(Violet, size: Large);
    readonly Bar mProgressFG = Bar();
    readonly Space mEffectContent = Overlay();
    /// <summary>Number of crowns at the end of the current animation.</summary>
    int finalCrowns;

    public CrownProgress() : base(down: false) => this.Gap(Large).Wide().Add(
        new Node().With(mPic, mEffectContent),
        Column(Text("Rewards", Large), mProgressFG).Wide(),
        mReward.With(mTextReward.At(BottomRight, over: 6)));

    public void Show(int crowns)
    {
        finalCrowns = crowns;
        foreach (var part in (Node[])[this, mPic, mProgressFG]) part.KillTweens();
        mPic.Scale = Vector2.One;
        mProgressFG.Show(crowns, PushLevelManager.MaxCrowns);
        ShowCrown(crowns);
    }

    /// <summary>Skips the rest of an animation, because it doesn't continue when the node is shown again.</summary>
    protected override void OnHidden() => Show(finalCrowns);

    void ShowCount(int crowns) => mProgressFG.Caption.Show($"{crowns}/{PushLevelManager.MaxCrowns}");

    void ShowCrown(int crowns)
    {
        mPic.Image = PushLevelManager.PictureOf(crowns);
        mTextReward.Show($"×{crowns}");
        mReward.Light = crowns > 0 ? 1 : .5f;
    }

    /// <summary>Animates a new crown: the bar fills up, then the crown appears.</summary>
    public void RiseTo(int crowns)
    {
        const float delay = .3f, fillSeconds = .2f;
        finalCrowns = crowns;
        After(delay, () => mProgressFG.PartTo(crowns / (float)PushLevelManager.MaxCrowns, fillSeconds).Ease(Ease.Linear));
        After(delay + fillSeconds, () =>
        {
            ShowCount(crowns);
            ShowCrown(crowns);
            mPic.ShakeScale(.3f, .3f);
            mEffectContent.Burst("collect");
            AudioManager.Instance.PlaySound("sound_StarArrival");
            ShakeManager.Instance.Shake();
        });
    }

    /// <summary>Animates the loss of all crowns. Their number counts down to 0.</summary>
    /// <param name="crowns">Number of crowns that are lost.</param>
    public void Drop(int crowns)
    {
        const float delay = .3f, seconds = .5f;
        const float fraction = .99f;                         // cut off in the text, so that the first number is also visible for a while
        finalCrowns = 0;
        After(delay, () =>
        {
            mProgressFG.PartTo(0, seconds).Ease(Ease.InQuad);
            Tween.To(this, seconds, float.Lerp, () => crowns + fraction, count => ShowCount((int)count), fraction).Ease(Ease.InQuad);
            new Sequence(mPic).Append(mPic.ScaleTo(0, seconds).Ease(Ease.InBack)).Then(() =>
            {
                ShowCrown(0);
                mPic.ScaleTo(1, seconds).Ease(Ease.OutBack);
            });
        });
    }
}
