using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Shows twelve prizes around a chest. During a draw, a light runs over the prizes, slows down, and stops at the drawn one.
/// </summary>
public sealed partial class LuckTreasureBoxWindow : LuckWindow, IHidesCoins
{
    /// <summary>Speed of the light in prizes per second, its deceleration, and the lowest speed.</summary>
    const float Speed = 20, Deceleration = 10, SlowestSpeed = 2;
    /// <summary>Number of full rounds before the light stops.</summary>
    const int Rounds = 6;
    /// <summary>Number of prizes over which the light slows down before it stops.</summary>
    const int BrakingDistance = 24;

    readonly VideoOffer video = new(Manager.Placement, LuckEventManager.AdName);
    int currentIndex = Dice.Looks.Below(12);

    static LuckTreasureBoxManager Manager => LuckTreasureBoxManager.Instance;
    /// <summary>The chest contains flowers for the collecting event only while that event runs.</summary>
    static bool GivesFlowers => CollectActivityManager.Instance.IsValid;

    protected override Node SpinButtons => mButtons;
    protected override IEnumerable<Node> NavigationButtons => [mButtonBigPrize, mGold];

    protected override void OnCreated()
    {
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].SetPrize(Manager.Prizes[i]);
        LightUp(currentIndex);
        SetUpCoinButton(mButtonGold, LuckEventManager.Price, Manager.DrawForCoins);
        SetUpVideoButton(mButtonAds, video, Manager.DrawForVideo);
        mButtonBigPrize.OnTap(OnBigPrizeClicked);
    }

    protected override void OnShown()
    {
        Manager.AddShowing();
        video.Offer(mButtonAds, Manager.CanWatchAd());
        Refresh();
    }

    protected override void Refresh()
    {
        if (IsPlaying) return;
        mButtonAds.Active &= Manager.CanWatchAd();
        mImageProgress.Show(Manager.LuckyValue, LuckTreasureBoxManager.BigPrize, seconds: .4f);
        mFlowers.Active = GivesFlowers;
        mBigPrize_Active.Active = Manager.LuckyValue >= LuckTreasureBoxManager.BigPrize;
    }

    void OnBigPrizeClicked()
    {
        var coins = PlayerDataManager.Instance.inventory.gold.Value;
        if (!Manager.ClaimBigPrize())
        {
            SimpleInfoTipWindow.Tell("NotEnoughLuckyValue");
            return;
        }
        const int count = LuckTreasureBoxManager.BigPrize;
        List<PrizeShowItem> items = [new(0, PrizeKind.gold, count, "zvq_shopItem_Coin", $"{new Amount(count)}")];
        if (GivesFlowers) items.Add(new(1, PrizeKind.gold, count, "icon_flower", $"{new Amount(count)}"));
        MultiItemGetWindow.Open(items, coins, Refresh);
    }

    protected override IEnumerator<Wait> Play(int place)
    {
        var stop = place + Rounds * mElementList.Length;
        var (position, speed) = ((float)currentIndex, Speed);
        try
        {
            while (position <= stop)
            {
                yield return Wait.Frame;
                position += speed * Clock.Passed;
                if (position + BrakingDistance > stop) speed = MathF.Max(SlowestSpeed, speed - Deceleration * Clock.Passed);
                if ((int)position % mElementList.Length is var next && next == currentIndex) continue;
                LightUp(next);
                AudioManager.Instance.PlaySound("sound_luck_box_turning");
            }
        }
        finally { LightUp(place); }
    }

    void LightUp(int place)
    {
        mElementList[currentIndex].SetLit(false);
        mElementList[currentIndex = place].SetLit(true);
    }

    protected override void Celebrate(int place)
    {
        AudioManager.Instance.PlaySound("sound_luck_box_end");
        mElementList[place].Celebrate();
    }
}

/// <summary>One of the twelve prizes.</summary>
public sealed partial class LuckTreasureBoxElement : Element
{
    public void SetPrize(LuckyPrize prize)
    {
        (mBG_Normal.Image, mIcon.Image) = (prize.Kind == PrizeKind.lucky_value ? "ui/slot-green" : "ui/slot-blue", prize.Picture);
        mTextNum_1.Show(prize.ToPrize().Count);
    }

    /// <summary>Switches the light of this prize. It fades out slowly, so that the moving light leaves a trail.</summary>
    public void SetLit(bool isLit)
    {
        mBG_Select.KillTweens();
        if (isLit) mBG_Select.Alpha = 1; else mBG_Select.FadeTo(0, .3f);
    }

    public void Celebrate()
    {
        var overlay = Overlay();
        Add(overlay);
        overlay.Burst("luck");
        overlay.Destroy(after: 2);
        Depth = -1;                                          // drawn over the neighbouring prizes
        new Sequence(this)
            .Append(ScaleTo(1.3f, .15f).Ease(Ease.OutSine))
            .Append(ScaleTo(1.15f, .2f).Ease(Ease.InOutSine))
            .Pause(1)
            .Append(ScaleTo(1, .3f))
            .Call(() => Depth = 0);
    }
}
