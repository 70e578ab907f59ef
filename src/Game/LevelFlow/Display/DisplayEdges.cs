using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>How far what stands around the board keeps away from the edges of the stage.</summary>
static class DisplayEdges
{
    const float Margin = 12;
    /// <summary>What sticks out of the boxes at the top.</summary>
    const float Badge = 5;
    /// <summary>On a tall stage the board floats in the middle: a part of the free room goes to the edges.</summary>
    const float PartOfSpareRoom = .2f;

    /// <summary>From the lower edge to a line of text between board and boosters.</summary>
    public static float AboveBoosters => Now.Bottom + 178;

    /// <summary>Notches, the banner and the form of the stage can change at any time.</summary>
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
