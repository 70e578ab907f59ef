using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>Reports the start of a level to the platform and to the analytics services.</summary>
partial class GamePlay
{
    /// <summary>Reports "002" if the difficulty of the level is adapted to the player, otherwise "001".</summary>
    void ReportDifficultyStrategy(LevelInfo level)
    {
        status.isVariantLevel = level.HasVariant();
        var isAdapted = IsCurrentLevel && !status.isVariantLevel && FeatureAndStrategyManager.Instance.ChangesDifficulty;
        NativeSdkBridge.SetAbTestGameMode(isAdapted ? "002" : "001");
    }

    void ReportStart(LevelInfo level, bool restart)
    {
        var number = level.index + 1;
        if (IsCurrentLevel) TrackFirstEnter(level.kind, number);
        ServiceSdkManager.Instance.LogLevelUp(number);
        if (restart) ServiceSdkManager.Instance.LogLevelUp(number);
        ReadStartBoosterFlags();
        LevelAnalytics.SendEnter(level);
    }

    static void TrackFirstEnter(LevelKind kind, int number)
    {
        if (kind == LevelKind.normal && number <= 30)
            AdjustEventTable.TrackOnce($"key_first_enter_level_{number}", $"1_lv{number}_start_lv");
        if (kind == LevelKind.gold_level && number is 10 or 20)
        {
            var eventName = number == 10 ? "1_gold_one_start_lv" : "1_gold_two_start_lv";
            AdjustEventTable.TrackOnce($"key_first_enter_gold_level_{number}", eventName);
        }
    }

    void ReadStartBoosterFlags()
    {
        var hasVideoBooster = status.startBoosters.Exists(static booster => booster is { isFree: true, fromWinStreak: false });
        status.videoStartBoosterUsed = hasVideoBooster ? 1 : 0;
        status.startRocketUsed = Took(PrizeKind.prop_RandomPosRocket);
        status.startBombUsed = Took(PrizeKind.prop_RandomPosBomb);
        status.startColorBallUsed = Took(PrizeKind.prop_RandomPosBall);

        int Took(PrizeKind kind) => status.startBoosters.Exists(booster => booster.kind == kind && !booster.isFree) ? 1 : 0;
    }
}
