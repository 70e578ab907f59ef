using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

partial class CubePartyGetPrizeWidget
{
    /// <summary>Distance of the collected pieces and of the "×2" picture from the middle of the screen, before they meet there.</summary>
    const float Aside = 130;
    /// <summary>Height of the pieces and of the "×2" picture, measured from the middle of the screen.</summary>
    const float Low = -190;

    readonly CubePartyProgress mCubePartyProgress = new();
    readonly Node mGroup;
    readonly Space mOverlay = Overlay();
    readonly Picture mTarget = Picture("ui/blank", Huge);
    readonly Text mTextNum = Golden(Huge);
    readonly Sheet mGain = new(), mDouble = new();

    public CubePartyGetPrizeWidget()
    {
        mBG = new Darkness();
        mAc_ESC = null;
        Add(mBG);
        FillStage(mGroup = new Node { Width = 560 }.With(mCubePartyProgress).At(Middle, over: 0), mOverlay.With(mGain, mDouble));
        mGain.With(Column(mTarget, mTextNum).Joined());
        mDouble.With(Picture("zvq_shopItem_Double", Huge));
    }
}

/// <summary>
/// Animation over the map after a level: the collected pieces, doubled if they count twice, fly into the progress bar of the party. Each
/// stage that they complete gives its prize.
/// </summary>
public sealed partial class CubePartyGetPrizeWidget : WindowBase
{
    /// <summary>Seconds that each step of the animation takes.</summary>
    const float Before = .5f, Fade = .3f, ToRead = .5f, Doubling = .3f, Flight = .25f, Growth = .5f, PrizeShown = .9f;

    static CubePartyManager Party => CubePartyManager.Instance;

    protected override void PopIn() { }

    public void ShowLevelGain()
    {
        var progressBefore = Party.ProgressInCurStage;
        var gain = Party.ApplyTempNum();
        IsBlocked = true;
        mUI.Alpha = mBG.Alpha = 0;
        mCubePartyProgress.Show(progressBefore);
        mTarget.Image = Party.TokenPicture;
        mTextNum.Show($"×{gain.Count}");
        (mGain.Active, mDouble.Active) = (gain.Count > 0, gain is { Count: > 0, IsDoubled: true });
        (mGain.Scale, mGain.Position, mDouble.Position) = (Vector2.One, Beside(mDouble.Active ? -Aside : 0), Beside(Aside));
        Run(Play(gain));
    }

    static Vector2 Beside(float aside) => new(aside, Low);

    IEnumerator<Wait> Play(CubePartyGain gain)
    {
        yield return Wait.Seconds(Before);
        mUI.FadeTo(1, Fade);
        mBG.FadeTo(GameUtils.Darkness, Fade);
        yield return Wait.Seconds(ToRead);
        if (mDouble.Active)
        {
            foreach (var part in (Node[])[mGain, mDouble]) part.MoveTo(Beside(0), Doubling).Ease(Ease.InBack);
            yield return Wait.Seconds(Doubling);
            mDouble.Active = false;
            mTextNum.Show($"×{gain.Total}");
            mOverlay.Celebrate(mGain, "sound_StarArrival");
            yield return Wait.Seconds(ToRead);
        }
        if (mGain.Active) FlyIntoBar();
        yield return Wait.Seconds(Flight);
        while (true)
        {
            mCubePartyProgress.Grow(Growth);
            yield return Wait.Seconds(Growth);
            if (!Party.CanClaimPrize) break;
            ClaimPrize();
            yield return Wait.Seconds(PrizeShown);
            mCubePartyProgress.Show(0);                      // the surplus is added to the next stage
        }
        Leave();
    }

    void FlyIntoBar()
    {
        mGain.ScaleTo(.5f, Flight);
        mGain.MoveTo(mGain.PositionOn(mCubePartyProgress.PieceIcon), Flight).Then(() =>
        {
            mGain.Active = false;
            mOverlay.Celebrate(mCubePartyProgress.PieceIcon, "sound_StarArrival");
        });
    }

    void ClaimPrize()
    {
        var prize = Party.ClaimStagePrize();
        Run(PassGetPrizeElement.ShowAll([prize.ToPrize()], mOverlay, mCubePartyProgress.PrizeSlot));
        mOverlay.Celebrate(mCubePartyProgress.PrizeSlot, "sound_StarArrival");
        PlayerDataManager.Instance.NotifyGoldChanged(PlayerDataManager.Instance.inventory.gold);
    }

    /// <summary>Fades out. The next animation on the map begins at the same time.</summary>
    void Leave()
    {
        var then = TakeOnClosed();
        IsBlocked = false;
        mBG.FadeTo(0, Fade);
        mUI.FadeTo(0, Fade).Then(() => Active = false);
        then?.Invoke();
    }
}
