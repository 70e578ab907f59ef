using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The country behind the board. It covers the stage, whatever shape that has.</summary>
public sealed class BGImageSize : Node
{
    readonly Backdrop mImage = new("scene/meadow");

    public static BGImageSize? Instance => RunningGame.Find<BGImageSize>();

    public BGImageSize()
    {
        (Wide, Tall) = (true, true);
        Add(mImage);
    }

    /// <summary>Against the clock there is nothing to look at: it is black.</summary>
    public void ApplyLevelBackground() => mImage.Tint = GamePlay.mLevelInfo is { kind: LevelKind.time_limited_level } ? 0x000000u : 0xffffffu;
}
