using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>How many crowns there are, and the bombs that they bring.</summary>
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
        Crown(crowns);
    }

    void Count(int crowns) => mProgressFG.Caption.Show($"{crowns}/{PushLevelManager.MostCrowns}");

    void Crown(int crowns)
    {
        mPic.Image = PushLevelManager.PictureOf(crowns);
        mTextReward.Show($"×{crowns}");
        mReward.Light = crowns > 0 ? 1 : .5f;
    }

    /// <summary>A new crown: first the bar fills up to it.</summary>
    public void RiseTo(int crowns)
    {
        const float pause = .3f, fills = .2f;
        After(pause, () => mProgressFG.PartTo(crowns / (float)PushLevelManager.MostCrowns, fills).Ease(Ease.Linear));
        After(pause + fills, () =>
        {
            Count(crowns);
            Crown(crowns);
            mPic.ShakeScale(.3f, .3f);
            mEffectContent.Burst("collect");
            AudioManager.Instance.PlaySound("sound_StarArrival");
            ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
        });
    }

    /// <summary>All are lost: one sees them go, one after the other.</summary>
    public void Drop(int crowns)
    {
        const float pause = .3f, falls = .5f, nearly = .99f;
        After(pause, () =>
        {
            mProgressFG.PartTo(0, falls).Ease(Ease.InQuad);
            Tween.To(this, falls, float.Lerp, () => crowns + nearly, left => Count((int)left), nearly).Ease(Ease.InQuad);
            new Sequence(mPic).Append(mPic.ScaleTo(0, falls).Ease(Ease.InBack)).Then(() =>
            {
                Crown(0);
                mPic.ScaleTo(1, falls).Ease(Ease.OutBack);
            });
        });
    }
}
