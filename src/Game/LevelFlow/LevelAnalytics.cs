using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Reports to analytics how levels start and end.</summary>
static class LevelAnalytics
{
    static GameStatus Status => GamePlay.mGameStatus;

    // ---- the start

    /// <summary>Reports "002" if the difficulty of the level is adapted to the player, otherwise "001".</summary>
    public static void SendDifficultyStrategy(LevelInfo level)
    {
        Status.isVariantLevel = level.HasVariant();
        var isAdapted = level.IsCurrent && !Status.isVariantLevel && FeatureAndStrategyManager.Instance.ChangesDifficulty;
        NativeSdkBridge.SetAbTestGameMode(isAdapted ? "002" : "001");
    }

    public static void SendStart(LevelInfo level, bool restart)
    {
        var number = level.index + 1;
        if (level.IsCurrent) TrackFirstEnter(level.kind, number);
        ServiceSdkManager.Instance.LogLevelUp(number);
        if (restart) ServiceSdkManager.Instance.LogLevelUp(number);          // existing statistics count a restart twice
        ReadStartBoosterFlags();
        SendEnter(level);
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

    static void ReadStartBoosterFlags()
    {
        var hasVideoBooster = Status.startBoosters.Exists(static booster => booster is { isFree: true, fromWinStreak: false });
        Status.videoStartBoosterUsed = hasVideoBooster ? 1 : 0;
        Status.startRocketUsed = IsTaken(PrizeKind.prop_RandomPosRocket);
        Status.startBombUsed = IsTaken(PrizeKind.prop_RandomPosBomb);
        Status.startColorBallUsed = IsTaken(PrizeKind.prop_RandomPosBall);

        static int IsTaken(PrizeKind kind) => Status.startBoosters.Exists(booster => booster.kind == kind && !booster.isFree) ? 1 : 0;
    }

    static void SendEnter(LevelInfo level)
    {
        var report = Begin(level);
        report["is_video_reward"] = Status.videoStartBoosterUsed == 1 || Status.startedFromVideo ? 1 : 0;
        AddStartBoosters(report);
        AnalyticsSdkBridge.TrackEvent("level_enter", report);
    }

    // ---- the end

    public static void SendSuccess(LevelInfo level)
    {
        var report = Begin(level);
        report["is_video_reward"] = Status.videoStartBoosterUsed;
        report["is_play_video_gift_in_game"] = $"{Status.videoGiftPlayed}";
        AddStartBoosters(report);
        AddBoosters(report);
        AddMoves(report, Status.movesLeftAtWin);
        report["is_small_win"] = Status.movesLeftAtWin < 5 ? 1 : 0;
        report["score"] = Status.score;
        AddPurchases(report);
        report["star_count"] = LevelRewards.StarsOf(Status);
        AnalyticsSdkBridge.TrackEvent("level_success", report);
    }

    /// <param name="name">Either "level_fail", or "level_exit" for players who return to the map afterwards.</param>
    public static void SendLoss(string name, LevelInfo level)
    {
        var missing = from goal in GamePlay.Instance?.mTargetList ?? []
                      where goal.itemType != EItemType.gold_element && goal.collected < goal.required
                      select (goal.itemType, Count: goal.required - goal.collected);
        var report = Begin(level);
        report["is_video_reward_props"] = Status.videoStartBoosterUsed;
        AddStartBoosters(report);
        report["is_play_video_gift_in_game"] = $"{Status.videoGiftPlayed}";
        AddBoosters(report);
        AddMoves(report, Status.MovesLeft);
        report["remain_goal"] = string.Concat(missing.Select(static goal => $"{goal.itemType},{goal.Count};"));
        report["is_small_fail"] = missing.Sum(static goal => goal.Count) < 3 ? 1 : 0;
        AddPurchases(report);
        report["score"] = Status.score;
        AnalyticsSdkBridge.TrackEvent(name, report);
    }

    // ---- what the reports contain

    static JsonObject Begin(LevelInfo level) => new()
    {
        ["level_id"] = level.index + 1,
        ["level_sort"] = level.kind switch
        {
            LevelKind.normal => "main",
            LevelKind.thief_copy => "theif",
            LevelKind.gold_level => "coin",
            var other => $"{other}",
        },
        ["level_type"] = GameConfigTypeManager.Instance.GetGroupName(),
        ["is_seed"] = Status.isVariantLevel ? 1 : 0,
        ["is_aI_difficult"] = (int)Status.difficultyStrategy,
    };

    static void AddStartBoosters(JsonObject report)
    {
        report["crown_level"] = PushLevelManager.Instance.Crowns;
        report["use_rocket_pre"] = Status.startRocketUsed;
        report["use_bomb_pre"] = Status.startBombUsed;
        report["use_compass_pre"] = Status.startColorBallUsed;
    }

    static void AddBoosters(JsonObject report)
    {
        report["use_hammer"] = Status.hammerUses;
        report["use_cross_rocket"] = Status.crossRocketUses;
        report["user_windmill"] = Status.ferrisWheelUses;
        report["relive_num"] = Status.reliveCount;
        report["is_relive_video"] = $"{Status.relivedByVideo}";
        report["is_relive_money"] = $"{Status.relivedWithCoins}";
    }

    static void AddMoves(JsonObject report, int left)
    {
        report["remain_step"] = left;
        report["use_step"] = Status.movesUsed;
        report["float_step"] = Status.movesAdjustment;
    }

    static void AddPurchases(JsonObject report)
    {
        report["order_num"] = Status.purchaseCount;
        report["order_amount"] = (float)Math.Round(Status.purchaseAmount, 2);
    }

    // ---- milestones of new players

    /// <summary>
    /// Reports milestones, each once for each player. Must be called before the win is recorded, because only the first win of a
    /// level counts.
    /// </summary>
    public static void TrackMilestones(LevelInfo level)
    {
        if (!level.IsCurrent) return;
        var index = level.index;
        TrackFirstPassMilestone(index + 1);
        if (index is < 1 or > 50) return;
        if (AppOpenCountManager.Instance.IsFirstOpen())
            AdjustEventTable.TrackOnce($"key_first_open_pass_level_{index}", $"1_firststart_pass_lv{index}_act");
        if (AppOpenCountManager.Instance.IsWithinFirstDay())
            AdjustEventTable.TrackOnce($"key_first_day_pass_level_{index}", $"1_less24h_pass_lv{index}_act");
    }

    static void TrackFirstPassMilestone(int number)
    {
        if (number == 30) AddMovesManager.Instance.TrackLevel30WithContinue();
        var name = number switch
        {
            <= 30 => $"1_lv{number}_pass_lv",
            < 100 when number % 10 == 5 => $"1_lv{number}_pass_lv",
            <= 150 when number % 10 == 0 => $"1_pass_lv{number}_act",
            200 or 250 or 300 => $"1_pass_lv{number}_act",
            _ => null,
        };
        if (name != null) AdjustEventTable.TrackOnce($"key_first_pass_level_{number}", name);
    }
}
