using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Distances that the display around the board keeps from the edges of the stage.</summary>
static class DisplayEdges
{
    const float Margin = 12;
    /// <summary>Height by which badges stick out at the top of the display.</summary>
    const float Badge = 5;
    /// <summary>Part of the free height of a tall stage that is added to the distances. The rest surrounds the board.</summary>
    const float PartOfSpareRoom = .2f;

    /// <summary>Height above the lower edge for a line of text between the board and the boosters.</summary>
    public static float AboveBoosters => Now.Bottom + 178;

    /// <summary>Current distances. They change with notches, the advertising banner and the shape of the stage.</summary>
    public static Edges Now
    {
        get
        {
            float top = SafeAreaManager.GetTopInset(), bottom = SafeAreaManager.GetBottomInset();
            if (NativeSdkBridge.BannerAllowed && !NativeSdkBridge.IsAdsRemoved()) bottom += bottom + NativeSdkBridge.BannerHeight;
            var spare = (RunningGame.Current.Screen.Box.Height - Screen.Smallest.Y) * PartOfSpareRoom;
            return new(Margin, Margin + Badge + top + spare, Margin, Margin + bottom + spare);
        }
    }
}
