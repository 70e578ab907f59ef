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

    /// <summary>Number of stages that the player has completed, as far as it was shown; the fraction is the way to the next.</summary>
    float climbed;
    /// <summary>Stage inside the marker; null while the marker is open.</summary>
    int? marked;
    /// <summary>Coins in the bank, as far as they were shown.</summary>
    int savedCoins;

    protected override void OnCreated()
    {
        mCrest.Attach(new Floating(far: 5));
        mButtonBuy.Attach(new FreeAnimation());
        mButtonBuy.OnTap(OfferPass);
        mButtonRule.Clicked += ShowRules;
        ButtonListener.Get(mProgressBG).onClick = static _ => ShowRules();
        mScrollRect.onInitializeItem = (row, stage) =>
        {
            if (stage == PassStage.Count) row.ShowBank(savedCoins, climbed); else row.Show(stage, climbed, stage == marked);
        };
    }

    protected override void OnShown()
    {
        SoundThrottle.Instance.Play("pass_ui_open", .1f);
        Pass.Renew();
        GiveDuePrizes();
        ShowStanding();
        if (Pass.TakeGuide()) BeginGuide();
        Run(ShowProgress());
    }

    /// <summary>Shows the pass as the player has last seen it.</summary>
    void ShowStanding()
    {
        var stage = PassStage.At(Pass.ShownStarNum);
        (climbed, marked, savedCoins) = (stage.Reached, stage.Reached, PassManager.BankCoins(Pass.ShownStarNum));
        Refresh();
        ShowStage(stage);
        RunningGame.Current.Screen.Layout();
        mScrollRect.ScrollTo(stage.Reached);
    }

    protected override void OnHidden()
    {
        this.KillTweens();
        mSky.Clear();
        EndGuide();
        Pass.Renew();                                        // with all prizes given, the next season can begin
    }

    protected override void Refresh()
    {
        (mButtonBuy.Seen, mHasBuy.Active) = (!Pass.HasBuy, Pass.HasBuy);              // hidden, it keeps its room
        mScrollRect.RefreshList(PassStage.Count + 1);
    }

    /// <summary>Removes the locks after a purchase, so that the golden prizes reached so far can be claimed.</summary>
    void IPurchaseWindow.OnPurchased()
    {
        if (Pass.HasBuy && mButtonBuy.Seen) mSky.Celebrate(mButtonBuy, "sound_StarArrival");
        Refresh();
    }

    /// <summary>
    /// Gives what the player doesn't have to tap:
    /// all remaining prizes when the season is over, and the lives that come with the golden pass.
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

    /// <summary>Shows the next season in place of the last one.</summary>
    void BeginSeason()
    {
        const float seconds = .3f;
        if (!Shown) return;
        Pass.Renew();
        IsBlocked = true;
        mUI.FadeTo(0, seconds).Then(() =>
        {
            ShowStanding();
            IsBlocked = false;
            mUI.FadeTo(1, seconds);
            mSky.Celebrate(mCrest, "pass_ui_open");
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

    /// <summary>Claims a prize. If that isn't possible, shows what is in it or says why.</summary>
    internal void OnTapped(PassPrize prize)
    {
        var (track, stage) = (prize.Track, prize.Stage);
        PlayClick();
        if (Pass.CanClaim(track, stage)) Claim(prize);
        else if (track.HasTaken(stage)) Explain(prize, "RewardHasCollected");
        else if (prize.IsBox) mBubble.ShowPrizes(prize, Pass.ListPrizes(track, stage));
        else if (track == Pass.Free || Pass.HasBuy) Explain(prize, "CollectMoreTicket");
        else if (stage == PassManager.LivesStage && !Pass.IsEnded) OfferPass();
        else Explain(prize, "BuyPassTip");
    }

    internal void OnStageTapped(Node badge, int stage)
    {
        if (stage < climbed) return;
        PlayClick();
        Explain(badge, "CollectMoreTicket2");
    }

    internal void OnBankTapped(Node bank)
    {
        PlayClick();
        var rule = Heading().Say("BonusBank_Text_3", PassStage.TicketsForBonus, PassStage.TicketsForBonus);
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

    void Claim(PassPrize card)
    {
        EndGuide();
        var prizes = Pass.ListPrizes(card.Track, card.Stage);
        Pass.Claim(card.Track, card.Stage);
        Run(Present(prizes, card));
        PlayerDataManager.Instance.NotifyGoldChanged(PlayerDataManager.Instance.inventory.gold);
        Refresh();
    }

    /// <summary>Shows what the player got; a gift box opens first.</summary>
    IEnumerator<Wait> Present(IReadOnlyList<Prize> prizes, PassPrize card)
    {
        if (card.IsBox)
        {
            var gift = new PassGift(card.BoxLook);
            mSky.Add(gift);
            gift.Position = gift.PositionOn(card);
            gift.Open();
            yield return Wait.Seconds(PassGift.UntilOpen);
        }
        mSky.Burst(card.IsBox ? "luck" : "gift-opens", on: card);
        SoundThrottle.Instance.Play("sound_turn_table_result", .1f);
        yield return Wait.For(PassGetPrizeElement.ShowAll(prizes, mSky, card));
    }
}
