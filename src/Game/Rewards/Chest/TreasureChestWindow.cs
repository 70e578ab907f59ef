using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Opens a chest, whose prizes appear one after the other on cards. For watching a video, the player gets a second chest.
/// </summary>
public sealed partial class TreasureChestWindow : WindowBase
{
    // in seconds
    const float FallTime = .9f, BetweenCards = 1, UntilButtons = .25f, UntilNextChest = .3f, UntilNextOpens = 1;

    readonly VideoOffer[] videos = [VideoFor("leveldouble"), VideoFor("stardouble")];
    IReadOnlyList<TreasureChestSlot> slots = [];
    int coinsBefore;
    ChestKind kind;
    bool hadVideo;

    static VideoOffer VideoFor(string adName) => new(VideoPlacement.treasure_box, adName)
    {
        Offered = "2_levelbonus_button_imp", Tapped = "2_levelbonus_ad_click", Watched = "2_levelbonus_ad_imp", HasOwnLimit = true,
    };

    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mAc_ESC = static () => { };                          // the window can't be closed without claiming the prizes
        mButtonOpen.Clicked += OnOpenClicked;
        mButtonClaim.Clicked += OnClaimClicked;
        mButtonAds.OnTap(() => videos[(int)kind].Watch());
        foreach (var video in videos) Attach(video).Rewarded += OnVideoRewarded;
    }

    /// <summary>Sets the kind of the chest. Without this call, it is the chest of a gold level.</summary>
    public void Setup(ChestKind kind) => this.kind = kind;

    protected override void OnShown()
    {
        (kind, hadVideo) = (ChestKind.progressPrize, false);
        HideAll();
        mPrefab_TreasureBox.FallDown(mOverlay);
        After(FallTime, () => Pulse(mButtonOpen));
    }

    void HideAll()
    {
        foreach (var part in (Node[])[mButtonOpen, mButtonAds, mButtonClaim, mEffectBoxGlow]) part.Active = false;
        foreach (var card in mElementList) card.IsVisible = false;
    }

    static void Pulse(Button button)
    {
        button.Active = true;
        button.KillTweens();
        button.Scale = new(.2f);
        new Sequence(button)
            .Append(button.ScaleTo(1.04f, .15f).Ease(Ease.OutSine))
            .Append(button.ScaleTo(.96f, .16f).Ease(Ease.InOutSine))
            .Append(button.ScaleTo(1, .16f).Ease(Ease.OutQuad));
    }

    // ---- opening the chest

    public void OnOpenClicked()
    {
        PlayClick();
        mButtonOpen.Active = false;
        coinsBefore = Inventory.gold;
        GrantSlots();
        Run(Reveal());
    }

    /// <summary>
    /// Draws the prizes of a chest and grants them before they are shown, so that the player doesn't lose them if the program ends. This also
    /// uses up the gold level or the stars for which the player got the first chest. The second one costs nothing more.
    /// </summary>
    void GrantSlots()
    {
        slots = TreasureChestSlot.Roll(kind);
        var prizes = slots.Aggregate(new RewardBundle(), static (all, slot) => all + slot.Content);
        PlayerDataManager.Instance.Grant(prizes, ItemChangeReason.TreasureChest, CoinGainSource.activity);
        if (hadVideo) return;
        if (kind == ChestKind.progressPrize) Inventory.hasGetProgressPrize.Value = GoldLevelSchedule.Instance.GetNextGoldLevel();
        else Inventory.collectStarNum.Value = Math.Max(0, Inventory.collectStarNum - PlayerDataManager.StarPrizeRequireNum);
    }

    IEnumerator<Wait> Reveal()
    {
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].SetSlot(slots.ElementAtOrDefault(i));
        yield return Wait.Frame;                             // until the layout has placed the cards
        mOverlay.Burst("chest-opens");
        for (var i = 0; i < slots.Count; i++)
        {
            mElementList[i].FlyFrom(mPrefab_TreasureBox);
            PlayClick();
            mPrefab_TreasureBox.Figure.Play(i == 0 ? "animation2" : "animation3");
            yield return Wait.Seconds(BetweenCards);
        }
        yield return Wait.Seconds(UntilButtons);
        mEffectBoxGlow.Active = true;
        ShowClaimButtons();
    }

    void ShowClaimButtons()
    {
        Pulse(mButtonClaim);
        var isVideoWanted = !hadVideo && !FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.no_ads_double);
        videos[(int)kind].Offer(mButtonAds, isVideoWanted);
        if (mButtonAds.Active) Pulse(mButtonAds);
        PlayClick();
    }

    // ---- after the first chest

    void OnVideoRewarded()
    {
        if (IsBlocked) return;                               // the cards were claimed before the video ended
        hadVideo = true;
        GrantSlots();
        HideAll();
        mPrefab_TreasureBox.ScaleTo(0, UntilNextChest).Ease(Ease.InBack);
        Run(BringNext());
    }

    IEnumerator<Wait> BringNext()
    {
        yield return Wait.Seconds(UntilNextChest);
        mPrefab_TreasureBox.FallDown(mOverlay);
        yield return Wait.Seconds(UntilNextOpens);
        yield return Wait.For(Reveal());
    }

    /// <summary>Lets cards and chest shrink away, and the coins fly to the coin counter.</summary>
    void OnClaimClicked()
    {
        const float shrinkTime = .2f, delay = .1f;
        PlayClick();
        var coins = slots.Sum(static slot => slot.Content.gold);
        IsBlocked = true;
        foreach (var button in (Node[])[mButtonClaim, mButtonAds]) button.ScaleTo(0, shrinkTime).Ease(Ease.Linear);
        mEffectBoxGlow.Active = false;
        for (var i = 0; i < slots.Count; i++) mElementList[i].ScaleTo(0, shrinkTime).Ease(Ease.InBack).Delay(shrinkTime + delay * i);
        var last = shrinkTime + delay * slots.Count;
        mPrefab_TreasureBox.ScaleTo(0, shrinkTime).Ease(Ease.InBack).Delay(last);
        After(last, () => LeaveWithCoins(mPrefab_TreasureBox, coins, coinsBefore));
    }
}

/// <summary>Card with one prize of a chest. It flies out face down and turns over.</summary>
public sealed partial class TreasureChestElement : Element
{
    /// <summary>Scale of the card in the middle of the screen.</summary>
    const float LargeScale = 1.2f;

    public void SetSlot(TreasureChestSlot? slot)
    {
        (Active, IsVisible) = (slot != null, false);
        if (slot == null) return;
        var item = slot.Content.ToItems()[0];
        mBG.Image = item.Kind == PrizeKind.gold ? "chest/card-gold" : "chest/card";
        mTextName.Localise(slot.Name);
        mIcon.Image = item.IconName;
        mTextNum.Show(item.CountText);
    }

    /// <summary>Moves the card out of the chest to the middle of the screen, turns it over, and moves it to its place in the row.</summary>
    public void FlyFrom(Node chest)
    {
        KillTweens();
        (IsVisible, mBack.IsVisible, mBG.IsVisible, mEffect_KaiPai.Active) = (true, true, false, false);
        (Position, Scale) = (PositionOn(chest), default);
        var middle = new Vector2(Parent!.Box.Width / 2 - Box.Centre.X, 0);
        new Sequence(this).Pause(.2f)
            .Append(MoveTo(middle, .25f).Ease(Ease.OutSine)).Join(ScaleTo(LargeScale, .25f).Ease(Ease.OutSine))
            .Append(ScaleTo(new Vector2(0, LargeScale), .1f).Ease(Ease.Linear))
            .Call(() => (mBack.IsVisible, mBG.IsVisible) = (false, true))
            .Append(ScaleTo(LargeScale, .1f).Ease(Ease.Linear)).Pause(.1f)
            .Append(MoveTo(default, .15f).Ease(Ease.InSine)).Join(ScaleTo(1, .15f).Ease(Ease.InSine))
            .Call(() =>
            {
                mEffect_KaiPai.Active = true;
                AudioManager.Instance.PlaySound("sound_openCard");
            });
    }
}
