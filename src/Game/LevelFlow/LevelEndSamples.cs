using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Samples of the windows before and after a level.</summary>
sealed class LevelEndSamples : Samples
{
    public LevelEndSamples()
    {
        Scene("LevelWon", static number => PlayUntil(number, Win));
        Scene("LevelLost", static number => PlayUntil(number, Lose));
        Window<LevelPreviewWindow>(static window => window.SetLevel(Level(LevelDifficulty.normal)));
        Window<LevelPreviewWindow>(static window => window.SetLevel(Level(LevelDifficulty.veryHard)), variant: "hard");
        Window<LevelPreviewWindow>(static window => window.SetLevel(Level(LevelDifficulty.hard)), variant: "events", before: BeginEvent);
        Window<MovesUseOutWindow>(before: static () => End(won: false));
        Window<MovesUseOutWindow>(static window => window.mAc_ESC!(), variant: "events", before: static () =>
        {
            BeginEvent();
            End(won: false);
        });
        Window<MovesUseOutWindow>(variant: "streak", before: static () =>
        {
            WinningStreakSamples.Climb(WinningStreakSamples.Monday, seen: 4);
            End(won: false);
        });
        Window<EndRocketWindow>(before: static () => End(won: true));
        Window<VictoryWindow>(before: static () => End(won: true));
        Window<VictoryWindow>(variant: "hard", before: static () => End(won: true, LevelDifficulty.hard));
        Window<VictoryWindow>(variant: "party", before: static () => AnniversarySamples.Collect(cubes: 37, static () => End(won: true)));
        Window<VictoryWindow>(variant: "cherry", before: static () => CherryTreeSamples.Collect(cubes: 25, static () => End(won: true)));
        Window<FailWindow>(before: static () => End(won: false));
        Window<ReplayWindow>(before: static () => End(won: false, LevelDifficulty.hard));
        Window<BuyPropWindow>(static window => window.ShowForProp(PrizeKind.prop_RandomPosBomb, static _ => { }));
        Window<BuyLiveWindow>(before: static () =>
        {
            Level(LevelDifficulty.normal);
            PlayerDataManager.Instance.ConsumeLife();
        });
        Window<FreeBoosterWindow>();
        Window<FreeBoosterBeforeWindow>();
        Window<PropCollectWindow>();
    }

    /// <summary>Starts the whole game in a level, and ends the level after six seconds.</summary>
    static void PlayUntil(int number, Action end)
    {
        GameStart.BeginIn(SceneId.level_GamePlay, number);
        RunningGame.Current.Screen.After(6, end);
    }

    static void Lose() => GamePlay.mGameStatus.movesUsed = GamePlay.mGameStatus.movesLimit;

    /// <summary>Reaches all goals with eight moves left.</summary>
    static void Win()
    {
        foreach (var goal in GamePlay.Instance!.mTargetList) goal.collected = goal.arrived = goal.required;
        GamePlay.mGameStatus.movesUsed = GamePlay.mGameStatus.movesLimit - 8;
    }

    /// <summary>Creates a level. If the player is new, first sets the progress from which all offers are shown.</summary>
    static LevelInfo Level(LevelDifficulty difficulty)
    {
        if (ProgressManager.Instance.currentLevelIndex == 0) ProgressManager.Instance.UpdateLevelStars(11, 3);
        var index = ProgressManager.Instance.currentLevelIndex;
        return new()
        {
            index = index,
            displayName = $"{index + 1}",
            fileName = ProgressManager.Instance.levels[9].fileName,
            difficulty = difficulty,
        };
    }

    /// <summary>Example of an event. It makes the windows show everything that they can show about events.</summary>
    sealed class SampleEvent : IStakeSource, IHardLevelBonus, IHoliday
    {
        public bool CountsNextWin => true;
        public bool IsValid => true;
        public string TokenPicture => "ui/pass-ticket";
        public IEnumerable<Stake> GetStakes() =>
            [new(StakeKind.achievement, "ui/pass-ticket", "+12"), new(StakeKind.prize, "ui/coin", "×40")];
    }

    static void BeginEvent()
    {
        if (!Managers.All<SampleEvent>().Any()) Managers.Add(new SampleEvent());
        DoublePrizeManager.Instance.AddMinutes(83);
        PushLevelSamples.Win(2);
    }

    /// <summary>Starts a level and brings it to its end, so that its board is visible behind the window.</summary>
    static void End(bool won, LevelDifficulty difficulty = LevelDifficulty.normal)
    {
        if (GamePlay.Instance == null) RunningGame.Current.Screen.Add(new GamePlay());
        GamePlay.mLevelInfo = Level(difficulty);
        GamePlay.Instance!.StartLevel(restart: true);
        var status = GamePlay.mGameStatus;
        (status.score, status.reliveCount) = (status.targetScore, 3);
        if (!won) status.movesUsed = status.movesLimit;
        foreach (var (place, goal) in GamePlay.Instance.mTargetList.Index())
            goal.collected = won || place == 0 ? goal.required : goal.required * 3 / 4;
        status.endWindowShown = true;                        // the board must not open its own window
    }
}
