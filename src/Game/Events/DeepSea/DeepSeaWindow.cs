using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Window of the dive. It opens with the turtle at the step where the player has last seen it. Then the turtle swims to the current step,
/// and the prizes on its way fly to the list of finds.
/// </summary>
public sealed partial class DeepSeaWindow : WindowBase, IHidesCoins
{
    /// <summary>Speeds in units per second.</summary>
    const float TurtleSpeed = 350, PrizeSpeed = 640;

    static DeepSeaManager Sea => DeepSeaManager.Instance;

    protected override void OnCreated()
    {
        Attach(new HidesBanner());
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
        mSea.DiveDepth = DeepSeaView.DepthOf(Sea.ShownProgress);
        mSea.Swims = false;
        if (Sea.ShownProgress != Sea.Progress) Run(Dive());
    }

    protected override void OnHidden()
    {
        KillTweens();
        mOverlay.Clear();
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

    /// <summary>
    /// Closes the window, unless the dive is over and the player has to claim the prizes. If the time has run out since the window was
    /// opened, the close button disappears now.
    /// </summary>
    protected override void OnClose()
    {
        if (Sea.IsDiveOver) Refresh(); else base.OnClose();
    }

    // ---- steps since the window was last shown

    IEnumerator<Wait> Dive()
    {
        IsBlocked = true;
        yield return Wait.Seconds(.5f);
        var target = DeepSeaView.DepthOf(Sea.Progress);
        mSea.Swims = true;
        var seconds = (target - mSea.DiveDepth) / TurtleSpeed;
        yield return Tween.To(this, seconds, float.Lerp, () => mSea.DiveDepth, DiveTo, target).Ease(Ease.Linear);
        mSea.Swims = false;
        IsBlocked = false;
    }

    /// <summary>Moves the turtle and collects the prizes of all steps that it has passed. In a slow frame these can be several.</summary>
    void DiveTo(float depth)
    {
        mSea.DiveDepth = depth;
        while (Sea.ShownProgress < Math.Min(DeepSeaView.StepsAt(depth), Sea.Progress)) CollectPrize(Sea.ShownProgress++);
    }

    void CollectPrize(int step)
    {
        var (element, prize) = (mSea.Steps[step], Sea.StepPrizes[step]);
        mTextNothing.Active = false;
        var place = mPrizes.MakeRoomFor(prize);
        var flying = new Sheet().With(Items(prize.ToPrizes(), Large));
        RunningGame.Current.Screen.Layout();                 // a place that was hidden has no position yet
        mOverlay.Add(flying);
        mOverlay.Burst("sea-found", on: element);
        flying.Position = flying.PositionOn(element);
        var target = flying.PositionOn(place);
        flying.MoveTo(target, Vector2.Distance(flying.Position, target) / PrizeSpeed).Ease(Ease.Linear).Then(() =>
        {
            flying.Destroy();
            mPrizes.Take(prize);
            mOverlay.Burst("star-burst", on: place);
            AudioManager.Instance.PlaySound("sound_StarArrival");
        });
        element.Show(prize, isReached: true);
    }

    // ---- claiming the prizes

    void OnClaim()
    {
        PlayClick();
        if (Sea.IsDiveOver) Claim(); else PanelHelper.ShowPanel<DeepSeaGetPrizeWindow>(window => window.OnClaim = Claim);
    }

    void Claim() => LeaveWithPrize(Sea.ClaimPrize);
}
