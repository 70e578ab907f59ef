using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>What the phone and the services hear when a level begins.</summary>
partial class GamePlay
{
    /// <summary>"002" for a level that was made easier or harder for this player.</summary>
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
        if (kind == LevelKind.normal && number <= 30) AdjustEventTable.TrackOnce($"key_first_enter_level_{number}", $"1_lv{number}_start_lv");
        if (kind == LevelKind.gold_level && number is 10 or 20) AdjustEventTable.TrackOnce($"key_first_enter_gold_level_{number}", number == 10 ? "1_gold_one_start_lv" : "1_gold_two_start_lv");
    }

    void ReadStartBoosterFlags()
    {
        status.videoStartBoosterUsed = status.startBoosters.Exists(static booster => booster is { isFree: true, fromWinStreak: false }) ? 1 : 0;
        status.startRocketUsed = Took(PrizeKind.prop_RandomPosRocket);
        status.startBombUsed = Took(PrizeKind.prop_RandomPosBomb);
        status.startColorBallUsed = Took(PrizeKind.prop_RandomPosBall);

        int Took(PrizeKind kind) => status.startBoosters.Exists(booster => booster.kind == kind && !booster.isFree) ? 1 : 0;
    }
}
