using System.Globalization;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Settings and saved counts for the offers of extra moves to players who have run out of moves.</summary>
public sealed class AddMovesManager : IProductDeliverer
{
    const int DefaultVideosADay = 3, DefaultVideoMoves = 3;

    readonly Saved<int> goldContinueCount = new("_KeyAddMoveByGold_AddMoves");
    readonly NewDay newDay = new("zvq_KeyLastResetTime_AddMoves") { OnlyForward = true };
    readonly Saved<int> countInDay = new("zvq_KeyCountInDay_AddMoves");

    bool showsVideo;
    int videosADay = DefaultVideosADay;

    public static AddMovesManager Instance => RunningGame.Get<AddMovesManager>();

    /// <summary>Number of extra moves that the player gets for watching a video.</summary>
    public int VideoMoves { get; private set; } = DefaultVideoMoves;

    /// <summary>Logs an error for translators if a text of the offers doesn't contain the number of moves.</summary>
    public void Load()
    {
        string[] offers = ["Add5", "Add5AndRocket", "Add5AndRocketBomb", "Add5AndBoosters"];
        LocalizationManager.Instance.CheckKeysContain(offers, "5");
    }

    /// <summary>Reads the limits from the online parameters. Called before each level.</summary>
    public void LoadRemoteLimits()
    {
        showsVideo = NativeSdkBridge.GetOnlineParam("ad_relive_show").Equals("true", StringComparison.OrdinalIgnoreCase);
        videosADay = ReadNumber("ad_relive_max", DefaultVideosADay);
        VideoMoves = ReadNumber("ad_relive_steps", DefaultVideoMoves);
        AnalyticsSdkBridge.UserSet(new() { ["ad_relive_show"] = showsVideo });
        AnalyticsSdkBridge.UserSet(new() { ["ad_relive_max"] = videosADay });
        AnalyticsSdkBridge.UserSet(new() { ["ad_relive_steps"] = VideoMoves });

        static int ReadNumber(string key, int defaultValue)
        {
            var text = NativeSdkBridge.GetOnlineParam(key);
            return int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : defaultValue;
        }
    }

    /// <summary>Resets the number of watched videos if a new day has begun. Called before each offer.</summary>
    public void ResetDailyCount()
    {
        if (newDay.Begins()) countInDay.Value = 0;
    }

    public bool CanShowVideoContinue() => showsVideo && countInDay < videosADay;

    public int GetGoldContinueCount() => goldContinueCount;
    public void SetGoldContinueCount(int count) => goldContinueCount.Value = count;

    public void TrackLevel30WithContinue()
    {
        if (goldContinueCount > 0) AdjustEventTable.TrackEvent("1_relive_and_pass_lv30_act");
    }

    /// <summary>Reports a watched video to analytics. Each of the first four videos of a day has a name of its own.</summary>
    public static void TrackVideoContinue()
    {
        var count = AdsPlayManager.Instance.GetPlayedCount(VideoPlacement.add_moves);
        Log.InEditor($"加步数，次数：{count}");
        AdjustEventTable.TrackMoment(count is >= 1 and <= 4 ? $"moves_video_{count}_of_day" : "moves_video_later");
    }

    /// <summary>
    /// Adds bought moves to the level if the offer of extra moves is open. Otherwise returns false, so that the moves are kept for the next
    /// offer. Always returns false for the golden pass, which also brings moves: another manager delivers the pass itself.
    /// </summary>
    bool IProductDeliverer.Deliver(int productIndex)
    {
        if (productIndex is not (Products.ExtraMoves or Products.GoldenPass)) return false;
        if (PanelHelper.GetPanel<MovesUseOutWindow>() is not { IsOpen: true } offer) return false;
        offer.ContinueAfterPurchase();
        return productIndex == Products.ExtraMoves;
    }
}
