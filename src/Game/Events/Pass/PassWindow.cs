using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Window of the season pass, with a list of its stages and their prizes.
/// Opens in the state that the player saw last, then shows what has been won since.
/// </summary>
public sealed partial class PassWindow : WindowBase, IPurchaseWindow, IHidesCoins
{
    static PassManager Pass => PassManager.Instance;

    /// <summary>Stage at which the window shows the player, with a fraction during the move to the next stage.</summary>
    float shownStage;
    /// <summary>Stage with the frame that marks the current one; null while the frame is open and the player moves on.</summary>
    int? framedStage;
    /// <summary>Number of coins that the window shows in the bonus bank.</summary>
    int shownBankCoins;

    protected override void OnCreated()
    {
        mCrest.Attach(new Floating(far: 5));
        mButtonBuy.Attach(new FreeAnimation());
        mButtonBuy.OnTap(OfferPass);
        mButtonRule.Clicked += ShowRules;
        ButtonListener.Get(mProgressBG).onClick = static _ => ShowRules();
        mScrollRect.onInitializeItem = (row, stage) =>
        {
            if (stage == PassStage.Count) row.ShowBank(shownBankCoins, shownStage); else row.Show(stage, shownStage, stage == framedStage);
        };
    }

    protected override void OnShown()
    {
        SoundThrottle.Instance.Play("pass_ui_open", .1f);
        Pass.Renew();
        GiveDuePrizes();
        ShowLastSeenState();
        if (Pass.TryBeginGuide()) BeginGuide();
        Run(ShowProgress());
        if (!Pass.IsEnded) Run(AwaitEnd());
    }

    /// <summary>Ends the season if its time is up while the window is open, so that the next tickets belong to the new season.</summary>
    IEnumerator<Wait> AwaitEnd()
    {
        yield return Wait.Until(() => Pass.IsEnded && !IsBlocked && PanelHelper.IsOnTop(this));
        GiveDuePrizes();
    }

    /// <summary>Shows the state that the player saw last.</summary>
    void ShowLastSeenState()
    {
        var stage = PassStage.At(Pass.ShownStarNum);
        (shownStage, framedStage, shownBankCoins) = (stage.Reached, stage.Reached, PassManager.BankCoins(Pass.ShownStarNum));
        Refresh();
        ShowStage(stage);
        RunningGame.Current.Screen.Layout();
        mScrollRect.ScrollTo(stage.Reached);
    }

    protected override void OnHidden()
    {
        KillTweens();
        mOverlay.Clear();
        EndGuide();
    }

    protected override void Refresh()
    {
        (mButtonBuy.IsVisible, mHasBuy.Active) = (!Pass.HasBuy, Pass.HasBuy);              // the invisible button still takes up its space
        mScrollRect.RefreshList(PassStage.Count + 1);
    }

    /// <summary>Removes the locks after a purchase, so that the golden prizes reached so far can be claimed.</summary>
    void IPurchaseWindow.OnPurchased()
    {
        if (Pass.HasBuy && mButtonBuy.IsVisible) mOverlay.Celebrate(mButtonBuy, "sound_StarArrival");
        Refresh();
    }

    /// <summary>
    /// Gives the prizes that the player doesn't have to claim:
    /// all remaining ones when the season is over, and the extra lives of the golden pass.
    /// </summary>
    void GiveDuePrizes()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        if (Pass.IsEnded)
        {
            Pass.SyncStage();                                // no animation: the reward pop-up would hide it
            MultiItemGetWindow.Open(Pass.ClaimAll().ToItems(), coinsBefore, BeginSeason);
        }
        else if (Pass.OwesLives)
        {
            Pass.Claim(Pass.Golden, PassManager.LivesStage);
            MultiItemGetWindow.Open([new(0, PrizeKind.live, 8, "zvq_heart_8", "") { Label = "8" }], coinsBefore);
        }
    }

    /// <summary>Fades from the old season to the new one.</summary>
    void BeginSeason()
    {
        const float seconds = .3f;
        if (!Shown) return;
        Pass.Renew();
        IsBlocked = true;
        mUI.FadeTo(0, seconds).Then(() =>
        {
            ShowLastSeenState();
            IsBlocked = false;
            mUI.FadeTo(1, seconds);
            mOverlay.Celebrate(mCrest, "pass_ui_open");
        });
    }

    // ---- taps

    static void ShowRules()
    {
        PlayClick();
        PanelHelper.ShowPanel<PassDetailWindow>();
    }

    static void OfferPass()
    {
        if (Pass.IsEnded) SimpleInfoTipWindow.Tell("ActivityIsEnd"); else PanelHelper.ShowPanel<PassBuyWindow>();
    }

    /// <summary>Claims a prize. If that isn't possible, shows the content of the prize or explains why.</summary>
    internal void OnTapped(PassPrize prize)
    {
        var (track, stage) = (prize.Track, prize.Stage);
        PlayClick();
        if (Pass.CanClaim(track, stage)) Claim(prize);
        else if (track.HasTaken(stage)) Explain(prize, "RewardHasCollected");
        else if (prize.IsBox) mBubble.ShowPrizes(prize, Pass.ListPrizes(track, stage));
        else if (track == Pass.Free || Pass.HasBuy) Explain(prize, "CollectMoreTicket");
        else if (stage == PassManager.LivesStage && !Pass.IsEnded) OfferPass();              // the offer also explains the extra lives
        else Explain(prize, "BuyPassTip");
    }

    internal void OnStageTapped(Node badge)
    {
        PlayClick();
        Explain(badge, "CollectMoreTicket2");
    }

    internal void OnBankTapped(Node bank)
    {
        PlayClick();
        var rule = Heading().Localise("BonusBank_Text_3", PassStage.TicketsForBonus, PassStage.TicketsForBonus);
        mBubble.Show(bank, rule, TipText("BonusBank_Text_1"));
    }

    void Explain(Node about, string key) => mBubble.Show(about, TipText(key));

    static Text TipText(string key)
    {
        var text = Text(key, Large);
        text.Lines = 2;
        return text;
    }

    // ---- claiming

    void Claim(PassPrize prize)
    {
        EndGuide();
        var content = Pass.ListPrizes(prize.Track, prize.Stage);
        Pass.Claim(prize.Track, prize.Stage);
        Run(ShowClaimed(content, prize));
        Refresh();
    }

    /// <summary>Shows the content of a claimed prize. If the prize is a gift box, the box opens first.</summary>
    IEnumerator<Wait> ShowClaimed(IReadOnlyList<Prize> content, PassPrize prize)
    {
        if (prize.IsBox)
        {
            var gift = new PassGift(prize.BoxLook);
            mOverlay.Add(gift);
            gift.Position = gift.PositionOn(prize);
            gift.Open();
            yield return Wait.Seconds(PassGift.OpeningSeconds);
        }
        mOverlay.Burst(prize.IsBox ? "luck" : "gift-opens", on: prize);
        SoundThrottle.Instance.Play("sound_turn_table_result", .1f);
        yield return Wait.For(PassGetPrizeElement.ShowAll(content, mOverlay, prize));
    }
}
