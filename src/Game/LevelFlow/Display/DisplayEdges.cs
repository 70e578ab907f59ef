using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Margins between the edges of the stage and the display around the board.</summary>
static class DisplayEdges
{
    const float Margin = 12;
    /// <summary>Height by which badges extend above the display.</summary>
    const float BadgeOverhang = 5;
    /// <summary>On a tall stage, this part of the additional height is added to both the upper and the lower margin.</summary>
    const float SpareHeightPart = .2f;

    /// <summary>Position for a line of text between the boosters and the board, as the distance from the lower edge of the stage.</summary>
    public static float AboveBoosters => Now.Bottom + 178;

    /// <summary>Current margins. They depend on notches, the advertising banner and the aspect ratio of the stage.</summary>
    public static Edges Now
    {
        get
        {
            float top = SafeAreaManager.GetTopInset(), bottom = SafeAreaManager.GetBottomInset();
            // below the banner and above it, there is a margin as high as the bottom inset
            if (NativeSdkBridge.BannerAllowed && !NativeSdkBridge.IsAdsRemoved()) bottom += NativeSdkBridge.BannerHeight + bottom;
            var spare = (RunningGame.Current.Screen.Box.Height - Screen.SmallestStage.Y) * SpareHeightPart;
            return new(Margin, Margin + BadgeOverhang + top + spare, Margin, Margin + bottom + spare);
        }
    }
}
