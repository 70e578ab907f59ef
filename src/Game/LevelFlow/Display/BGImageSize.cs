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

    /// <summary>Some levels lie elsewhere than on the way through the game: those against the clock in a mine.</summary>
    public void ApplyLevelBackground()
    {
        mImage.Show(GamePlay.mLevelInfo?.index ?? 0);
        var elsewhere = GamePlay.mLevelInfo switch
        {
            { kind: LevelKind.time_limited_level } => "timed/mine",
            { IsOfEvent: true } level => IKeepsLevelStars.Of(level)?.Country,
            _ => null,
        };
        if (elsewhere != null) (mImage.Image, mImage.Tint) = (elsewhere, 0xffffff);
    }
}
