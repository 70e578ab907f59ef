using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>A chest falls; opened, it gives one card after the other. For a video a second chest follows the first.</summary>
public sealed partial class TreasureChestWindow : WindowBase
{
    const float Falls = .9f, BetweenCards = 1, UntilButtons = .25f, UntilNextChest = .3f, UntilNextOpens = 1;

    readonly VideoOffer[] videos = [VideoFor("leveldouble"), VideoFor("stardouble")];
    IReadOnlyList<TreasureChestSlot> slots = [];
    ChestKind kind;
    bool hasPaid, hadVideo;

    static VideoOffer VideoFor(string adName) => new(VideoPlacement.treasure_box, adName)
    {
        Offered = "2_levelbonus_button_imp", Tapped = "2_levelbonus_ad_click", Watched = "2_levelbonus_ad_imp", HasOwnLimit = true,
    };

    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mAc_ESC = static () => { };                          // it is left with its prizes
        mButtonOpen.Clicked += OnOpenClicked;
        mButtonClaim.Clicked += OnClaimClicked;
        mButtonAds.OnTap(() => videos[(int)kind].Watch());
        foreach (var video in videos) Attach(video).Rewarded += OnVideoRewarded;
    }

    /// <summary>By whoever opens it. Without it, it is the chest of a gold level.</summary>
    public void Setup(ChestKind kind) => this.kind = kind;

    protected override void OnShown()
    {
        (kind, slots, hasPaid, hadVideo) = (ChestKind.progressPrize, [], false, false);
        HideAll();
        mPrefab_TreasureBox.FallDown(mSky);
        After(Falls, () => Pulse(mButtonOpen));
    }

    void HideAll()
    {
        foreach (var part in (Node[])[mButtonOpen, mButtonAds, mButtonClaim, mEffectBoxGlow]) part.Active = false;
        foreach (var card in mElementList) card.Seen = false;
    }

    static void Pulse(Button button)
    {
        button.Active = true;
        button.KillTweens();
        button.Scale = new(.2f);
        new Sequence(button)
            .Append(button.ScaleTo(1.04f, .15f).Ease(Ease.OutSine)).Append(button.ScaleTo(.96f, .16f).Ease(Ease.InOutSine)).Append(button.ScaleTo(1, .16f).Ease(Ease.OutQuad));
    }

    // ---- it opens

    public void OnOpenClicked()
    {
        PlayClick();
        mButtonOpen.Active = false;
        Run(Reveal(TreasureChestSlot.Roll(kind)));
    }

    IEnumerator<Wait> Reveal(IReadOnlyList<TreasureChestSlot> found)
    {
        slots = found;
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].SetSlot(slots.ElementAtOrDefault(i));
        yield return Wait.Frame;                             // now they know their places
        mSky.Burst("chest-opens");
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
        videos[(int)kind].Offer(mButtonAds, isWanted: !hadVideo && !FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.no_ads_double));
        if (mButtonAds.Active) Pulse(mButtonAds);
        PlayClick();
    }

    // ---- its prizes

    /// <summary>The chest is paid for with the first prizes that come out of it, however many follow.</summary>
    void GrantSlots()
    {
        PlayerDataManager.Instance.Grant(slots.Aggregate(new RewardBundle(), static (all, slot) => all + slot.Content), ItemChangeReason.TreasureChest, CoinGainSource.activity);
        if (hasPaid) return;
        hasPaid = true;
        if (kind == ChestKind.progressPrize) Inventory.hasGetProgressPrize.Value = GoldLevelSchedule.Instance.GetNextGoldLevel();
        else Inventory.collectStarNum.Value = Math.Max(0, Inventory.collectStarNum - PlayerDataManager.StarPrizeRequireNum);
    }

    void OnVideoRewarded()
    {
        if (IsBlocked) return;                               // its answer comes after the cards were claimed
        hadVideo = true;
        GrantSlots();
        HideAll();
        mPrefab_TreasureBox.ScaleTo(0, UntilNextChest).Ease(Ease.InBack);
        Run(BringNext());
    }

    IEnumerator<Wait> BringNext()
    {
        var found = TreasureChestSlot.Roll(kind);
        yield return Wait.Seconds(UntilNextChest);
        mPrefab_TreasureBox.FallDown(mSky);
        yield return Wait.Seconds(UntilNextOpens);
        yield return Wait.For(Reveal(found));
    }

    /// <summary>They are the player's at once. Then all of it shrinks away, and the coins fly.</summary>
    void OnClaimClicked()
    {
        const float shrinks = .2f, after = .1f;
        PlayClick();
        var (coinsBefore, coins) = (Inventory.gold.Value, slots.Sum(static slot => slot.Content.gold));
        GrantSlots();
        IsBlocked = true;
        foreach (var button in (Node[])[mButtonClaim, mButtonAds]) button.ScaleTo(0, shrinks).Ease(Ease.Linear);
        mEffectBoxGlow.Active = false;
        for (var i = 0; i < slots.Count; i++) mElementList[i].ScaleTo(0, shrinks).Ease(Ease.InBack).Delay(shrinks + after * i);
        var last = shrinks + after * slots.Count;
        mPrefab_TreasureBox.ScaleTo(0, shrinks).Ease(Ease.InBack).Delay(last);
        After(last, () => LeaveWithCoins(mPrefab_TreasureBox, coins, coinsBefore));
    }
}

/// <summary>What is on it is seen when it has turned over.</summary>
public sealed partial class TreasureChestElement : Element
{
    const float Nearer = 1.2f;

    public void SetSlot(TreasureChestSlot? slot)
    {
        (Active, Seen) = (slot != null, false);
        if (slot == null) return;
        var item = slot.Content.ToItems()[0];
        mBG.Image = item.Kind == PrizeKind.gold ? "chest/card-gold" : "chest/card";
        mTextName.Say(slot.Name);
        mIcon.Image = item.IconName;
        mTextNum.Show(item.CountText);
    }

    /// <summary>It comes out of the chest with its back to the player, turns over before him, and goes to its place.</summary>
    public void FlyFrom(Node chest)
    {
        KillTweens();
        (Seen, mBack.Seen, mBG.Seen, mEffect_KaiPai.Active) = (true, true, false, false);
        (Position, Scale) = (PositionOn(chest), default);
        var middle = new Vector2(Parent!.Box.Width / 2 - Box.Centre.X, 0);
        new Sequence(this).Pause(.2f)
            .Append(MoveTo(middle, .25f).Ease(Ease.OutSine)).Join(ScaleTo(Nearer, .25f).Ease(Ease.OutSine))
            .Append(ScaleTo(new Vector2(0, Nearer), .1f).Ease(Ease.Linear))
            .Call(() => (mBack.Seen, mBG.Seen) = (false, true))
            .Append(ScaleTo(Nearer, .1f).Ease(Ease.Linear)).Pause(.1f)
            .Append(MoveTo(default, .15f).Ease(Ease.InSine)).Join(ScaleTo(1, .15f).Ease(Ease.InSine))
            .Call(() =>
            {
                mEffect_KaiPai.Active = true;
                AudioManager.Instance.PlaySound("sound_openCard");
            });
    }
}
