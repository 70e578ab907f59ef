using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Shows how many crowns the player has, and the bombs that they bring.</summary>
public sealed class CrownProgress : Flow
{
    readonly Picture mPic = new("ui/crown-0") { Width = 110 }, mReward = Picture("board/bomb", Large);
    readonly Text mTextReward = Label(Violet, size: Large);
    readonly Bar mProgressFG = Bar();
    readonly Space mEffectContent = Sky();

    public CrownProgress() : base(down: false) => this.Gap(Large).Wide().Add(
        new Node().With(mPic, mEffectContent),
        Column(Text("Rewards", Large), mProgressFG).Wide(),
        mReward.With(mTextReward.At(BottomRight, over: 6)));

    public void Show(int crowns)
    {
        foreach (var part in (Node[])[this, mPic, mProgressFG]) part.KillTweens();
        mPic.Scale = Vector2.One;
        mProgressFG.Show(crowns, PushLevelManager.MostCrowns);
        ShowCrown(crowns);
    }

    void ShowCount(int crowns) => mProgressFG.Caption.Show($"{crowns}/{PushLevelManager.MostCrowns}");

    void ShowCrown(int crowns)
    {
        mPic.Image = PushLevelManager.PictureOf(crowns);
        mTextReward.Show($"×{crowns}");
        mReward.Light = crowns > 0 ? 1 : .5f;
    }

    /// <summary>Animates a new crown: the bar fills up, then the crown appears.</summary>
    public void RiseTo(int crowns)
    {
        const float pause = .3f, fills = .2f;
        After(pause, () => mProgressFG.PartTo(crowns / (float)PushLevelManager.MostCrowns, fills).Ease(Ease.Linear));
        After(pause + fills, () =>
        {
            ShowCount(crowns);
            ShowCrown(crowns);
            mPic.ShakeScale(.3f, .3f);
            mEffectContent.Burst("collect");
            AudioManager.Instance.PlaySound("sound_StarArrival");
            ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
        });
    }

    /// <summary>Animates the loss of all crowns, with a number that counts down.</summary>
    public void Drop(int crowns)
    {
        const float pause = .3f, falls = .5f, nearly = .99f;
        After(pause, () =>
        {
            mProgressFG.PartTo(0, falls).Ease(Ease.InQuad);
            Tween.To(this, falls, float.Lerp, () => crowns + nearly, left => ShowCount((int)left), nearly).Ease(Ease.InQuad);
            new Sequence(mPic).Append(mPic.ScaleTo(0, falls).Ease(Ease.InBack)).Then(() =>
            {
                ShowCrown(0);
                mPic.ScaleTo(1, falls).Ease(Ease.OutBack);
            });
        });
    }
}
