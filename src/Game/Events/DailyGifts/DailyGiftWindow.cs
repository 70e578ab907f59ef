using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of windows with three closed presents. The player opens one by a tap; a video opens the other two. Prizes are granted before they
/// are shown. Closing the window only shows how the coins fly to their counter.
/// </summary>
public abstract partial class DailyGiftWindow : WindowBase
{
    public const string AdName = "smasheggs";

    const float SecondsBetweenDrops = .2f, SecondsAfterOpening = .4f;

    readonly DailyGiftManager gifts;
    readonly VideoOffer video;
    readonly DailyGiftLook look;
    readonly List<RewardBundle> granted = [];
    /// <summary>
    /// Indices of the presents, in the order in which they open: first the tapped one, then the others from left to right.
    /// </summary>
    int[] openOrder = [];
    int goldBefore;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mAc_ESC = static () => { };                          // the back key doesn't close the window
        foreach (var (i, box) in mBoxes.Index()) box.TapArea.Clicked += () => OnBoxClicked(i);
        mButtonAds.OnTap(video.Watch);
        mButtonClaim.Clicked += Leave;
        mButtonNoThanks.Clicked += Leave;
        Attach(video).Rewarded += () => Run(OpenOthers());
    }

    protected override void OnShown()
    {
        granted.Clear();
        (mButtonAds.Active, mButtonNoThanks.Active, mButtonClaim.Active) = (false, false, false);
        mText.Localise(look.Choose);
        Run(ShowPresents());
    }

    IEnumerator<Wait> ShowPresents()
    {
        foreach (var box in mBoxes) box.Hide();
        yield return Wait.Frame;
        foreach (var box in mBoxes)
        {
            box.Appear();
            if (!look.Falls) continue;
            box.Drop();
            yield return Wait.Seconds(SecondsBetweenDrops);
        }
        foreach (var box in mBoxes) box.TapArea.IgnoresTaps = false;
    }

    void OnBoxClicked(int chosen)
    {
        PlayClick();
        foreach (var box in mBoxes) box.TapArea.IgnoresTaps = true;
        openOrder = [chosen, .. Enumerable.Range(0, mBoxes.Length).Where(box => box != chosen)];
        Run(OpenChosen());
    }

    IEnumerator<Wait> OpenChosen()
    {
        AdjustEventTable.TrackMoment($"{look.Figure}_opened");
        var box = mBoxes[openOrder[0]];
        box.Open();
        yield return Wait.Seconds(look.SecondsUntilPrize);
        goldBefore = PlayerDataManager.Instance.inventory.gold;
        box.Show(Claim().FirstOrDefault(), look.Sound);
        yield return Wait.Seconds(SecondsAfterOpening);

        var hidesVideo = look.UsesNoAdsStrategy && FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.no_ads_double);
        var offersVideo = video.IsReady && !hidesVideo;
        (mButtonAds.Active, mButtonNoThanks.Active, mButtonClaim.Active) = (offersVideo, offersVideo, !offersVideo);
        if (offersVideo) mText.Localise(look.Offer); else mText.Show("");
        if (offersVideo) video.ReportOffered();
    }

    IReadOnlyList<RewardBundle> Claim()
    {
        var claimed = gifts.ClaimPrizes();
        granted.AddRange(claimed);
        return claimed;
    }

    /// <summary>Opens the other two presents. The prizes of both are granted as soon as the video has ended.</summary>
    IEnumerator<Wait> OpenOthers()
    {
        var claimed = Claim();
        (mButtonAds.Active, mButtonNoThanks.Active) = (false, false);
        mText.Show("");
        for (var i = 1; i < openOrder.Length; i++)
        {
            var box = mBoxes[openOrder[i]];
            box.Open();
            yield return Wait.Seconds(look.SecondsUntilPrize);
            box.Show(claimed.ElementAtOrDefault(i - 1), look.Sound);
            yield return Wait.Seconds(SecondsAfterOpening);
        }
        mButtonClaim.Active = true;
    }

    void Leave()
    {
        PlayClick();
        LeaveWithCoins(mBoxes[1], granted.Sum(static prize => prize.gold), goldBefore);
    }
}

/// <summary>Texts, pictures and animations of a window with presents.</summary>
/// <param name="Figure">Name of the animated figure of a present, without the number at its end.</param>
/// <param name="Choose">Text that asks the player to open a present.</param>
/// <param name="Offer">Text that offers the video.</param>
/// <param name="SecondsUntilPrize">Time from the tap until the prize appears.</param>
/// <param name="Sound">Played when a present opens.</param>
/// <param name="Falls">True if the presents fall into the window, false if they are there from the beginning.</param>
/// <param name="UsesNoAdsStrategy">True if the video isn't offered to players who have the strategy <c>no_ads_double</c>.</param>
public sealed record DailyGiftLook(
    string Figure, string Choose, string Offer, float SecondsUntilPrize, string Sound, bool Falls, bool UsesNoAdsStrategy = false)
{
    public static readonly DailyGiftLook
        Box = new("gift", "MotherDayGiftBox_1", "MotherDayGiftBox_2", SecondsUntilPrize: .3f, "sound_create", Falls: true),
        Egg = new("egg", "EasterEggText_1", "EasterEggText_2", SecondsUntilPrize: .65f, "sound_UI_daoju_hammer", Falls: false);
}

public sealed class FatherDayGiftWindow() : DailyGiftWindow(
    FatherDayGiftManager.Instance, VideoPlacement.father_day_gift, DailyGiftLook.Box with { UsesNoAdsStrategy = true });

public sealed class MotherDayGiftWindow() : DailyGiftWindow(
    RunningGame.Get<MotherDayGiftManager>(), VideoPlacement.mother_day_gift, DailyGiftLook.Box);

public sealed class ThanksgivingGiftWindow() : DailyGiftWindow(
    RunningGame.Get<ThanksgivingGiftManager>(), VideoPlacement.thanksgiving_gift, DailyGiftLook.Box with { UsesNoAdsStrategy = true });

public sealed class EasterEggWindow() : DailyGiftWindow(
    RunningGame.Get<EasterEggManager>(), VideoPlacement.easter_egg, DailyGiftLook.Egg);
