using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Window of the dive. It opens with the turtle where it was shown last. Then the turtle swims to the current step, and the prizes on its
/// way fly to the list of finds.
/// </summary>
public sealed partial class DeepSeaWindow : WindowBase, IHidesCoins
{
    /// <summary>Speed of the turtle and of a flying prize, in units per second.</summary>
    const float Pace = 350, PrizePace = 640;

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
        mSea.DiveDepth = DeepSeaCountry.DepthOf(Sea.ShownProgress);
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

    /// <summary>
    /// A dive that is over can only be left by claiming its prizes. If its time has run out since the window was opened, this shows the
    /// right buttons instead of closing it.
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
        var target = DeepSeaCountry.DepthOf(Sea.Progress);
        mSea.Swims = true;
        yield return Tween.To(this, (target - mSea.DiveDepth) / Pace, float.Lerp, () => mSea.DiveDepth, DiveTo, target).Ease(Ease.Linear);
        mSea.Swims = false;
        IsBlocked = false;
    }

    /// <summary>Moves the turtle, and collects the prize of every step that it passes: several if a frame takes long.</summary>
    void DiveTo(float depth)
    {
        mSea.DiveDepth = depth;
        while (Sea.ShownProgress < Math.Min(DeepSeaCountry.StepsAt(depth), Sea.Progress)) CollectPrize(Sea.ShownProgress++);
    }

    void CollectPrize(int step)
    {
        var (element, prize) = (mSea.Steps[step], Sea.StepPrizes[step]);
        mTextNothing.Active = false;
        var place = mPrizes.MakeRoomFor(prize);
        var flying = new Sheet().With(Items(prize.ToPrizes(), Large));
        RunningGame.Current.Screen.Layout();                 // a place that was hidden has no position yet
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

    // ---- claiming the prizes

    void OnClaim()
    {
        PlayClick();
        if (Sea.IsDiveOver) Claim(); else PanelHelper.ShowPanel<DeepSeaGetPrizeWindow>(window => window.OnClaim = Claim);
    }

    void Claim() => LeaveWithPrize(Sea.ClaimPrize);
}
