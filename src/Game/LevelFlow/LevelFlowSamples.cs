using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.LevelFlow;

sealed class LevelFlowSamples : Samples
{
    public LevelFlowSamples()
    {
        Scene("Level", static number =>
        {
            GamePlay.mLevelInfo = ProgressManager.Instance.levels[number - 1];
            RunningGame.Current.Screen.Add(new LevelScene());
        });
        Window<GameWindow>(static _ => { });
        Window<MissionTargetWindow>(static _ => { });
        Window<StartPropWindow>(static _ => { });
        Window<GamePauseWindow>(static _ => { });
        Window<QuitConfirmWindow>(static _ => { });
        Window<LevelPreviewWindow>(window => window.SetLevel(Level(LevelDifficulty.normal)));
        Window<LevelPreviewWindow>(window => window.SetLevel(Level(LevelDifficulty.veryHard)), look: "hard");
        Window<MovesUseOutWindow>(static _ => { });
        Window<EndRocketWindow>(static _ => { });
        Window<VictoryWindow>(static _ => { });
        Window<FailWindow>(static _ => { });
        Window<ReplayWindow>(static _ => { });
        Window<BuyPropWindow>(static window => window.ShowForProp(PrizeKind.prop_RandomPosBomb, static _ => { }));
        Window<BuyLiveWindow>(static _ => { });
        Window<FreeBoosterWindow>(static _ => { });
        Window<FreeBoosterBeforeWindow>(static _ => { });
        Window<PropCollectWindow>(static _ => { });
    }

    static LevelInfo Level(LevelDifficulty difficulty)
    {
        var level = ProgressManager.Instance.levels[9];
        return new() { index = level.index, displayName = level.displayName, fileName = level.fileName, difficulty = difficulty };
    }
}
