using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

partial class DeepSeaStartWindow
{
    readonly TextButton
        mButtonFreeToPlay = Button(Green, "Start", size: Large),
        mButtonAdsToPlay = Button(Blue, "WatchAVideo", "ui/video", Large);
    readonly CoinButton mButtonGoldToPlay = CoinButton("Start");

    public DeepSeaStartWindow() : base("DeepSeaTreasure") => Fill(
        new Picture("deep-sea/invitation") { Width = 500 },
        Paragraph("DeepSeaTreasureDesc", Large),
        Choice(mButtonFreeToPlay, mButtonAdsToPlay, mButtonGoldToPlay));
}

/// <summary>Offers to start a dive. The first one of a day is free; the others cost coins or a video.</summary>
public sealed partial class DeepSeaStartWindow : WindowBase
{
    readonly VideoOffer video = new(VideoPlacement.deep_sea_ads_to_start, "tryagain");

    static DeepSeaManager Sea => DeepSeaManager.Instance;

    protected override void OnCreated()
    {
        mButtonGoldToPlay.Price.Show(DeepSeaManager.Price);
        mButtonFreeToPlay.Clicked += () => Start(Sea.StartFree);
        mButtonGoldToPlay.Clicked += () => Start(Sea.StartForCoins);
        mButtonAdsToPlay.OnTap(() =>
        {
            if (Sea.CanStart) video.Watch();
        });
        Attach(video).Rewarded += () =>
        {
            Sea.TryStart();
            Close();
        };
    }

    protected override void OnShown()
    {
        (mButtonFreeToPlay.Active, mButtonGoldToPlay.Active) = (Sea.HasFreeDive, !Sea.HasFreeDive);
        video.Offer(mButtonAdsToPlay, isWanted: !Sea.HasFreeDive);
    }

    /// <summary>Starts a dive and closes the window, or opens the shop if the player has too few coins.</summary>
    void Start(Func<bool> start)
    {
        PlayClick();
        if (!Sea.CanStart) return;
        if (start()) Close(); else PurchaseContextBuilder.OpenShop(Name, code: null);
    }
}
