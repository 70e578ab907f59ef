using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>The dive. It opens as it was last seen; then the turtle swims down to where it has come since, and what it passes flies to its finds.</summary>
public sealed partial class DeepSeaWindow : WindowBase, ICoversCoins
{
    const float Pace = 350, PrizePace = 640;

    static DeepSeaManager Sea => DeepSeaManager.Instance;

    protected override void OnCreated()
    {
        Attach(new HoldsBanner());
        mButtonContinue.Clicked += OnClose;
        mButtonClaim.Clicked += OnClaim;
        mButtonRule.OnTap(static () => PanelHelper.ShowPanel<DeepSeaRuleWindow>());
    }

    protected override void OnShown()
    {
        Sea.MarkSeen();
        Refresh();
        ShowFinds();
        RunningGame.Current.Screen.Layout();
        mSea.Dived = DeepSeaCountry.DepthOf(Sea.ShownProgress);
        mSea.Swims = false;
        if (Sea.ShownProgress != Sea.Progress) Run(Dive());
    }

    protected override void OnHidden()
    {
        this.KillTweens();
        mSky.Clear();
    }

    protected override void Refresh()
    {
        (mButtonClaim.Active, mButtonContinue.Active, mButtonClose.Active) = (Sea.CanClaimPrize, !Sea.CanClaimPrize, !Sea.IsDiveOver);
        foreach (var (step, element) in mSea.Steps.Index()) element.Show(Sea.StepPrizes[step], isReached: step < Sea.ShownProgress);
    }

    void ShowFinds()
    {
        mPrizes.Show(Sea.GetAccumulatedPrize(Sea.ShownProgress));
        mTextNothing.Active = Sea.ShownProgress == 0;
    }

    /// <summary>From a dive that is over only the treasure leads out. Its time may have run out while the player looked at it.</summary>
    protected override void OnClose()
    {
        if (Sea.IsDiveOver) Refresh(); else base.OnClose();
    }

    // ---- what has happened since

    IEnumerator<Wait> Dive()
    {
        IsBlocked = true;
        yield return Wait.Seconds(.5f);
        var target = DeepSeaCountry.DepthOf(Sea.Progress);
        mSea.Swims = true;
        yield return Tween.To(this, (target - mSea.Dived) / Pace, float.Lerp, () => mSea.Dived, DiveTo, target).Ease(Ease.Linear);
        mSea.Swims = false;
        IsBlocked = false;
    }

    /// <summary>However far it comes at once, no prize is left behind.</summary>
    void DiveTo(float depth)
    {
        mSea.Dived = depth;
        while (Sea.ShownProgress < Math.Min(DeepSeaCountry.StepsAt(depth), Sea.Progress)) Find(Sea.ShownProgress++);
    }

    void Find(int step)
    {
        var (element, prize) = (mSea.Steps[step], Sea.StepPrizes[step]);
        mTextNothing.Active = false;
        var place = mPrizes.MakeRoomFor(prize);
        var flying = new Sheet().With(Items(prize.ToPrizes(), Large));
        RunningGame.Current.Screen.Layout();                 // the place may be new
        mSky.Add(flying);
        mSky.Burst("sea-found", on: element);
        flying.Position = flying.PositionOn(element);
        var target = flying.PositionOn(place);
        flying.MoveTo(target, Vector2.Distance(flying.Position, target) / PrizePace).Ease(Ease.Linear).Then(() =>
        {
            flying.Destroy();
            mPrizes.Take(prize);
            mSky.Burst("star-burst", on: place);
            AudioManager.Instance.PlaySound("sound_StarArrival");
        });
        element.Show(prize, isReached: true);
    }

    // ---- taking it all

    void OnClaim()
    {
        PlayClick();
        if (Sea.IsDiveOver) Claim(); else PanelHelper.ShowPanel<DeepSeaGetPrizeWindow>(window => window.OnClaim = Claim);
    }

    void Claim() => LeaveWithPrize(Sea.ClaimPrize);
}
