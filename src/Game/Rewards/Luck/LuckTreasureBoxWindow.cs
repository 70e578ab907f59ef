using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Twelve prizes around a chest. A light runs over them, ever more slowly.</summary>
public sealed partial class LuckTreasureBoxWindow : LuckWindow, ICoversCoins
{
    /// <summary>Prizes a second.</summary>
    const float Speed = 20, Brakes = 10, SlowestSpeed = 2;
    const int Rounds = 6, BrakesBefore = 24;

    readonly VideoOffer video = new(Manager.Placement, LuckEventManager.AdName);
    int currentIndex = Dice.Looks.Below(12);

    static LuckTreasureBoxManager Manager => LuckTreasureBoxManager.Instance;

    protected override Node Stakes => mButtons;
    protected override IEnumerable<Node> WaysOut => [mButtonBigPrize, mGold];

    protected override void OnCreated()
    {
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].SetPrize(Manager.Prizes[i]);
        LightUp(currentIndex);
        DrawsForCoins(mButtonGold, LuckEventManager.Price, Manager.DrawForCoins);
        DrawsForVideo(mButtonAds, video, Manager.DrawForVideo);
        mButtonBigPrize.OnTap(OnBigPrizeClicked);
    }

    protected override void OnShown()
    {
        Manager.CountShowing();
        video.Offer(mButtonAds, Manager.CanWatchAd());
        Refresh();
    }

    protected override void Refresh()
    {
        if (IsPlaying) return;
        mButtonAds.Active &= Manager.CanWatchAd();
        mImageProgress.Show(Manager.LuckyValue, LuckTreasureBoxManager.BigPrize, seconds: .4f);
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
        MultiItemGetWindow.Open([new(0, PrizeKind.gold, count, "zvq_shopItem_Coin", $"{count}"), new(1, PrizeKind.gold, count, "icon_flower", $"{count}")], coins, Refresh);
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
                if (position + BrakesBefore > stop) speed = MathF.Max(SlowestSpeed, speed - Brakes * Clock.Passed);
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

    protected override void Rejoice(int place)
    {
        AudioManager.Instance.PlaySound("sound_luck_box_end");
        mElementList[place].Rejoice();
    }
}

/// <summary>One of the prizes.</summary>
public sealed partial class LuckTreasureBoxElement : Element
{
    public void SetPrize(LuckyPrize prize)
    {
        (mBG_Normal.Image, mIcon.Image) = (prize.Kind == PrizeKind.lucky_value ? "ui/slot-green" : "ui/slot-blue", prize.Picture);
        mTextNum_1.Show(prize.OnPlace.Count);
    }

    /// <summary>The light goes out slowly, so that it draws a tail.</summary>
    public void SetLit(bool isLit)
    {
        mBG_Select.KillTweens();
        if (isLit) mBG_Select.Alpha = 1; else mBG_Select.FadeTo(0, .3f);
    }

    public void Rejoice()
    {
        var sky = Sky();
        Add(sky);
        sky.Burst("luck");
        sky.Destroy(after: 2);
        Depth = -1;                                          // its neighbours stay below
        new Sequence(this).Append(ScaleTo(1.3f, .15f).Ease(Ease.OutSine)).Append(ScaleTo(1.15f, .2f).Ease(Ease.InOutSine)).Pause(1).Append(ScaleTo(1, .3f)).Call(() => Depth = 0);
    }
}
