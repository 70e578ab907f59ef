namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class VictoryTests : FlowTests
{
    VictoryWindow Win(float ratio = 1)
    {
        game.Status.score = (int)(game.Status.targetScore * ratio);
        return Open<VictoryWindow>();
    }

    [Fact]
    public void A_very_hard_level_pays_coins_once_and_a_video_doubles_them()
    {
        StartLevel(20, difficulty: LevelDifficulty.veryHard);
        var window = Win();
        Assert.Equal(115, inventory.gold);
        Wait(1);
        Assert.Contains("×15", Texts(window));

        Tap(window, "Double");
        WatchVideo();
        Assert.Equal(130, inventory.gold);
        Wait(1);
        Assert.Contains("30", Texts(window));
        Assert.DoesNotContain("Double", Texts(window));

        GameInterfaceManager.Instance.PlayVideoComplete("true");
        Assert.Equal(130, inventory.gold);
    }

    [Fact]
    public void Winning_a_level_again_brings_only_new_stars()
    {
        StartLevel(40, difficulty: LevelDifficulty.hard);
        Progress.UpdateLevelStars(40, 1);
        Win();

        Assert.Equal((100, 2), (inventory.gold, inventory.collectStarNum));
        Assert.Equal((3, 41), (Progress.levels[40].stars, Progress.currentLevelIndex));
    }

    /// <summary>The offer appears after about every third win, so the level is won again until it does.</summary>
    /// <param name="before">Stars of an earlier win.</param>
    [Theory]
    [InlineData(0, LevelKind.normal, "15")]
    [InlineData(2, LevelKind.normal, "5")]
    [InlineData(3, LevelKind.normal, null)]
    [InlineData(0, LevelKind.father_day_level, null)]        // stars of event levels don't count in contests
    public void More_stars_are_sold_only_after_a_win_with_new_stars(int before, LevelKind kind, string? offered)
    {
        StartLevel(40);
        NoviceStarCompetitionManager.Instance.BeginNow(days: 1);
        GamePlay.mLevelInfo = new() { index = 40, kind = kind };
        (game.Status.score, game.Status.movesUsed) = (game.Status.targetScore, game.Status.movesLimit);
        NoviceStarMoreStarWindow? offer = null;
        for (var wins = 0; wins < 20 && offer == null; wins++)
        {
            Progress.levels[40].stars = before;
            new LevelFlowManager().OnGoalsMet();
            game.StepUntil(() => game.Windows.Any(static name => name is "NoviceStarMoreStarWindow" or "VictoryWindow"));
            offer = PanelHelper.GetPanel<NoviceStarMoreStarWindow>();
            PanelHelper.GetPanel<VictoryWindow>()?.Active = false;
        }
        Assert.Equal(offered, offer?.Visible<Text>().Select(static text => text.Value).Intersect(["5", "15"]).Single());
    }

    // ---- event tokens

    class TokenCounter(LevelToken token, bool isOpen = true, bool countsLevels = false) : ITokenReceiver
    {
        public int Count;
        public LevelToken Token => token;
        public bool IsOpen => isOpen;
        public bool CountsLevels => countsLevels;
        public void AddTokens(int count) => Count += count;
    }

    [Fact]
    public void Event_tokens_are_given_only_for_the_first_win_of_a_level()
    {
        StartLevel(60, difficulty: LevelDifficulty.veryHard);
        TokenCounter pass = new(LevelToken.pass), cups = new(LevelToken.cupRace), sky = new(LevelToken.skyRace, countsLevels: true);
        TokenCounter treasure = new(LevelToken.teamTreasure, isOpen: false);
        foreach (var receiver in (TokenCounter[])[cups, pass, sky, treasure]) Managers.Add(receiver);
        DoublePrizeManager.Instance.AddMinutes(60);
        PendingWin.Instance.Save(Progress.levels[60]);

        var window = Win();
        window.Active = false;
        window.Active = true;
        game.Step();

        Assert.Equal((10, 10, 1, 0), (pass.Count, cups.Count, sky.Count, treasure.Count));
        LevelToken[] tokens =
            [LevelToken.pass, LevelToken.cupRace, LevelToken.skyRace, LevelToken.teamTreasure, LevelToken.teamBattle];
        Assert.Equal([10, 10, 1, 0, 0], tokens.Select(token => game.Status.TokensWon(token)));
        Assert.Single(game.DeviceCalls("TrackEvent level_success "));
    }

    [Fact]
    public void Event_tokens_count_as_when_the_goals_were_met_even_if_the_program_starts_again_later()
    {
        StartLevel(60);
        Managers.Add(new TokenCounter(LevelToken.cupRace));
        DoublePrizeManager.Instance.AddMinutes(15);
        PendingWin.Instance.Save(Progress.levels[60]);

        using var next = TestGame.Start(now: "2023-09-11 12:00", store: game.Running.Store);
        var ended = new TokenCounter(LevelToken.cupRace, isOpen: false);
        Managers.Add(ended);
        PendingWin.Instance.Grant();
        Assert.Equal(2, ended.Count);
    }

    sealed class DeepSeaManager(List<string> heard) : ILevelWonListener
    {
        public void OnLevelWon(int stars) => heard.Add("sea");
    }

    sealed class KeyActivityManager(List<string> heard) : ILevelWonListener
    {
        public void OnLevelWon(int stars) => heard.Add($"key {stars}");
    }

    sealed class LavaActivityManager(List<string> heard) : ILevelWonListener
    {
        public void OnLevelWon(int stars) => heard.Add("lava");
    }

    [Fact]
    public void Events_are_notified_of_a_win_in_their_order()
    {
        StartLevel(30);
        var heard = new List<string>();
        foreach (var manager in (object[])[new LavaActivityManager(heard), new DeepSeaManager(heard), new KeyActivityManager(heard)])
            Managers.Add(manager);

        Win(ratio: .8f);

        Assert.Equal(["key 2", "sea", "lava"], heard);
    }

    [Fact]
    public void A_clearance_round_counts_once_when_the_program_ends_during_the_final_animation()
    {
        PendingWin.Instance.Save(StartClearanceRound());

        using var next = TestGame.Start(store: game.Running.Store);
        Progress.Init();
        for (var starts = 1; starts <= 2; starts++) PendingWin.Instance.Grant();
        Assert.Equal(1, ClearanceManager.Instance.Progress);
    }

    /// <summary>A server can let levels follow each other without the map in between.</summary>
    [Fact]
    public void No_old_level_follows_a_clearance_round()
    {
        game.Device.Services.RemoteValues["us_featureInfo"] = """[{"id": 1, "featureType": 8, "min": 0, "max": 9999}]""";
        game.Device.Services.RemoteValues["us_strategiesInfo"] = """[{"id": 1, "require": [[1]], "strategies_id_list": [1]}]""";
        Wait(1);
        Managers.Notify<IMapPreparation>(static manager => manager.PrepareForMap());
        Assert.True(FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.auto_next_level));
        StartClearanceRound();

        Tap(Win(), "Next");

        Assert.Equal(SceneId.level_Main, LevelManager.Instance.targetScene);
    }

    // ---- windows that open over the victory window

    sealed class SmallGameManager : ISmallGamesUnlocker { public bool UnlockByLevel(int levelIndex) => levelIndex == 40; }

    [Theory]
    [InlineData(1, false, false, 50)]
    [InlineData(.8, false, false, 41)]
    [InlineData(1, true, false, 41)]
    [InlineData(1, false, true, 40)]
    public void The_rating_window_opens_only_after_a_perfect_win_without_other_interruptions(
        float ratio, bool sawVideo, bool unlocksGame, int nextRatingLevel)
    {
        StartLevel(39);
        inventory.rateTipLevel.Value = 40;
        InsertScreenPlayManager.Instance.VideoWatched = sawVideo;
        if (unlocksGame) Managers.Add(new SmallGameManager());

        Win(ratio);
        Wait(1.6f);

        Assert.Equal(nextRatingLevel == 50, game.Windows.Contains("RatingWindow"));
        Assert.Equal(nextRatingLevel, inventory.rateTipLevel);
    }

    [Fact]
    public void A_new_small_game_is_announced_only_after_the_level_that_unlocks_it()
    {
        Managers.Add(new SmallGameManager());
        StartLevel(39);
        var window = Win();
        Wait(1.6f);
        Assert.Contains("SmallGameUnlockTipWindow", game.Windows);

        PanelHelper.HidePanel("SmallGameUnlockTipWindow");
        window.Active = false;
        StartLevel(5);                                       // a level that was won before
        Win();
        Wait(1.6f);
        Assert.DoesNotContain("SmallGameUnlockTipWindow", game.Windows);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(7, false)]
    public void New_players_go_to_the_next_level_without_the_map(int index, bool skipsMap)
    {
        StartLevel(index);
        var window = Win();
        ReturnRewardManager.Instance.SetEntryValue(PrizeKind.prop_RandomPosBall, 10);

        Tap(window, "Next");

        Assert.Equal(skipsMap, game.Windows.Contains("CurtainCoverWindow"));
        Assert.Equal(skipsMap ? SceneId.level_Init : SceneId.level_Main, LevelManager.Instance.targetScene);
        Assert.True(game.Status.autoOpenNextLevel);
        if (!skipsMap) return;
        Wait(2);
        Assert.Equal((index + 1, false, false), (GamePlay.mLevelInfo!.index, game.Status.isRewarded, window.Active));
        Assert.Equal([PrizeKind.prop_RandomPosBall], game.Status.startBoosters.Select(static booster => booster.kind));
        Wait(.5f);                                           // the background darkens behind the goals of the next level
        Assert.InRange(PanelHelper.GetPanel<MissionTargetWindow>()!.Visible<Darkness>().Single().Alpha, .1f, .7f);
    }
}
