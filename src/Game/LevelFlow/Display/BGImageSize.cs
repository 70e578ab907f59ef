using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Background of a level: a landscape that covers the whole stage in any aspect ratio.</summary>
public sealed class BGImageSize : Node
{
    readonly Landscape mImage = new();

    public static BGImageSize? Instance => RunningGame.Find<BGImageSize>();

    public BGImageSize()
    {
        (Wide, Tall) = (true, true);
        Add(mImage);
    }

    protected override void OnCreated() => ApplyLevelBackground();

    /// <summary>Shows the region of the map to which the level belongs, or the special picture of a timed level or an event.</summary>
    public void ApplyLevelBackground()
    {
        mImage.Show(GamePlay.mLevelInfo?.index ?? 0);
        var ownPicture = GamePlay.mLevelInfo switch
        {
            { kind: LevelKind.time_limited_level } => "timed/mine",
            { IsOfEvent: true } level => IEventWithLevels.Of(level)?.Background,
            _ => null,
        };
        if (ownPicture != null) (mImage.Image, mImage.Tint) = (ownPicture, 0xffffff);
    }
}
