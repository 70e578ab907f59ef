using System.Globalization;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Counts how often the player has continued a level with extra moves, and keeps the limits for the offers.</summary>
public sealed class AddMovesManager : IProductDeliverer
{
    const int UsualMaximum = 3, UsualMoves = 3;

    readonly Saved<int> goldContinueCount = new("_KeyAddMoveByGold_AddMoves");
    readonly NewDay newDay = new("zvq_KeyLastResetTime_AddMoves") { OnlyForward = true };
    readonly Saved<int> countInDay = new("zvq_KeyCountInDay_AddMoves");

    bool showsVideo;
    int videosADay = UsualMaximum;

    public static AddMovesManager Instance => RunningGame.Get<AddMovesManager>();

    /// <summary>Number of extra moves for a video.</summary>
    public int VideoMoves { get; private set; } = UsualMoves;

    /// <summary>Checks that the texts of the offers contain the number of moves in every language. Helps translators.</summary>
    public void Load()
    {
        string[] offers = ["Add5", "Add5AndRocket", "Add5AndRocketBomb", "Add5AndBoosters"];
        LocalizationManager.Instance.CheckKeysContain(offers, "5");
    }

    /// <summary>Reads the limits from the online parameters. Called before each level.</summary>
    public void LoadRemoteLimits()
    {
        showsVideo = NativeSdkBridge.GetOnlineParam("ad_relive_show").Equals("true", StringComparison.OrdinalIgnoreCase);
        videosADay = Number("ad_relive_max", UsualMaximum);
        VideoMoves = Number("ad_relive_steps", UsualMoves);
        AnalyticsSdkBridge.UserSet(new() { ["ad_relive_show"] = showsVideo });
        AnalyticsSdkBridge.UserSet(new() { ["ad_relive_max"] = videosADay });
        AnalyticsSdkBridge.UserSet(new() { ["ad_relive_steps"] = VideoMoves });

        static int Number(string key, int usual)
        {
            var text = NativeSdkBridge.GetOnlineParam(key);
            return int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : usual;
        }
    }

    /// <summary>Resets the number of videos with the first offer of a day.</summary>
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

    /// <summary>Reports a watched video. The first four of a day each have an event of their own.</summary>
    public static void TrackVideoContinue()
    {
        var count = AdsPlayManager.Instance.GetPlayedCount(VideoPlacement.add_moves);
        Log.InEditor($"加步数，次数：{count}");
        AdjustEventTable.TrackMoment(count is >= 1 and <= 4 ? $"moves_video_{count}_of_day" : "moves_video_later");
    }

    /// <summary>
    /// Adds bought moves to the level that waits for them. If no level does, the moves are kept for later. The golden pass brings
    /// moves, too, but is delivered elsewhere.
    /// </summary>
    bool IProductDeliverer.Deliver(int productIndex)
    {
        if (productIndex is not (Products.ExtraMoves or Products.GoldenPass)) return false;
        if (PanelHelper.GetPanel<MovesUseOutWindow>() is not { IsOpen: true } offer) return false;
        offer.ContinueAfterPurchase();
        return productIndex == Products.ExtraMoves;
    }
}
