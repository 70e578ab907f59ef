using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// The season's pass: tickets lead from stage to stage, and each has a prize for everybody and one for those who have the golden pass. It opens as it
/// was last seen, and then shows what has been won since.
/// </summary>
public sealed partial class PassWindow : WindowBase, IPurchaseWindow, ICoversCoins
{
    static PassManager Pass => PassManager.Instance;

    /// <summary>How far the player has come, as far as it was shown: stages, and on the way a part of the next.</summary>
    float climbed;
    /// <summary>The stage that the bolts hold; none while they are open.</summary>
    int? marked;
    /// <summary>In the bank, as far as they were shown.</summary>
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
        HandOver();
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
        Pass.Renew();                                        // what was handed over makes room for the next season
    }

    protected override void Refresh()
    {
        (mButtonBuy.Seen, mHasBuy.Active) = (!Pass.HasBuy, Pass.HasBuy);              // it keeps its room
        mScrollRect.RefreshList(PassStage.Count + 1);
    }

    /// <summary>The locks are gone, and all golden prizes that were reached are there.</summary>
    void IPurchaseWindow.OnPurchased()
    {
        if (Pass.HasBuy && mButtonBuy.Seen) mSky.Celebrate(mButtonBuy, "sound_StarArrival");
        Refresh();
    }

    /// <summary>What the player should have already: everything when the season is over, and the lives that come with the golden pass.</summary>
    void HandOver()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        if (Pass.IsEnded)
        {
            Pass.SyncStage();                                // the reward pop-up covers all that could move
            MultiItemGetWindow.Open(Pass.ClaimAll().ToItems(), coinsBefore, BeginSeason);
        }
        else if (Pass.OwesLives)
        {
            Pass.Claim(Pass.Golden, PassManager.LivesStage);
            MultiItemGetWindow.Open([new(0, PrizeKind.live, 8, "zvq_heart_8", "") { Label = "8" }], coinsBefore);
        }
    }

    /// <summary>The old one fades, and the new one is there with its first present.</summary>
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

    /// <summary>Takes a prize, or says why not.</summary>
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
        mBubble.Show(bank, Heading().Say("BonusBank_Text_3", PassStage.TicketsForBonus, PassStage.TicketsForBonus), TipText("BonusBank_Text_1"));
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

    /// <summary>A present opens, and what was in it rises.</summary>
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
