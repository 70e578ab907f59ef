using System.Text.Json.Nodes;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services;

/// <summary>Reports to analytics when the button of an advert is shown or tapped, and when the advert starts or ends.</summary>
public static class AdAnalytics
{
    public static void TrackAdButtonShown(VideoPlacement placement) => Track("ad_show_button", placement);
    public static void TrackAdButtonClicked(VideoPlacement placement) => Track("ad_click_button", placement);
    public static void TrackAdStarted(VideoPlacement placement) => Track("ad_start", placement);
    public static void TrackAdEnded(VideoPlacement placement, bool completed) => Track("ad_end", placement, completed);

    static void Track(string name, VideoPlacement placement, bool? completed = null)
    {
        var properties = new JsonObject { ["view_reason"] = $"{placement}" };
        if (completed != null) properties["view_complete"] = $"{completed}";
        properties["level_id"] = PlayerFacts.CurrentLevelIndex;
        Log.InEditor($"{name}   {string.Concat(properties.Select(property => $"{property.Key} {property.Value}   "))}");
        AnalyticsSdkBridge.TrackEvent(name, properties);
    }
}
