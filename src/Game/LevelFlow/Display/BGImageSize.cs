using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The country behind the board. It covers the stage, whatever shape that has.</summary>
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

    /// <summary>Levels against the clock lie in a mine, wherever the way is.</summary>
    public void ApplyLevelBackground()
    {
        mImage.Show(GamePlay.mLevelInfo?.index ?? 0);
        if (GamePlay.mLevelInfo is { kind: LevelKind.time_limited_level }) (mImage.Image, mImage.Tint) = ("timed/mine", 0xffffff);
    }
}
