namespace Cubegrove.Game.Tests.Events;

public sealed class PushLevelTests : FlowTests
{
    const int Unlocked = 26, Bombs = 9;

    static PushLevelManager Push => PushLevelManager.Instance;

    /// <summary>On the board of the newest level, as the board itself tells it.</summary>
    void Win(int levels)
    {
        for (var i = 0; i < levels; i++)
        {
            var index = Progress.currentLevelIndex;
            Managers.Tell<IHearsBoard>(static manager => manager.OnGoalsMet());
            Progress.UpdateLevelStars(index, 1);
        }
    }

    LevelPreviewWindow Preview(int index)
    {
        if (PanelHelper.Instance == null) game.Screen.Add(new PanelHelper());
        var window = Open<LevelPreviewWindow>();
        window.SetLevel(Progress.levels[index]);
        game.Step();
        return window;
    }

    StartBoosterRecord[] TakeInto(int index)
    {
        Tap(Preview(index), "Play");
        DeclineVideo();
        return [.. game.Status.startBoosters];
    }

    void DeclineVideo() => Tap(PanelHelper.GetPanel<FreeBoosterBeforeWindow>()!, "NoThanks");

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(5, 3)]
    public void Each_win_in_a_row_brings_a_free_bomb_into_the_next_new_level_up_to_three(int wins, int bombs)
    {
        Progress.UpdateLevelStars(Unlocked - 1, 3);
        inventory.randomPosBomb.Value = Bombs;
        Win(wins);
        Assert.Equal(Enumerable.Repeat(new StartBoosterRecord(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: true), bombs), TakeInto(Progress.currentLevelIndex));
        Assert.Equal((wins, Bombs), (Push.WinCount, inventory.randomPosBomb));
    }

    [Fact]
    public void An_older_level_gets_none_and_shows_its_goals_but_losing_it_takes_all()
    {
        Progress.UpdateLevelStars(Unlocked - 1, 3);
        Win(2);
        Assert.Single(Preview(9).Visible<GoalRow>());
        Assert.Empty(TakeInto(9));
        Assert.Equal(2, Push.WinCount);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal(0, Push.WinCount);
    }

    [Fact]
    public void Wins_count_from_the_level_on_that_unlocks_it()
    {
        Progress.UpdateLevelStars(Unlocked - 2, 3);
        Win(1);
        Assert.Equal((true, 0), (PushLevelManager.IsUnlocked, Push.WinCount));
        Win(1);
        Assert.Equal(1, Push.WinCount);
    }

    [Fact]
    public void Before_the_next_level_the_new_crown_is_seen_to_come_once()
    {
        Progress.UpdateLevelStars(Unlocked - 1, 3);
        Win(1);
        Push.SnapshotWinCount();
        Win(1);
        var window = Preview(Progress.currentLevelIndex);
        Wait(.45f);
        Assert.Contains("1/3", Texts(window));
        Wait(.1f);
        Assert.Contains("2/3", Texts(window));

        window.SetLevel(Progress.levels[Progress.currentLevelIndex]);
        Assert.Contains("2/3", Texts(window));
    }

    /// <summary>The details lie over it, and lead back or on into the level with what was chosen.</summary>
    [Fact]
    public void From_its_details_a_level_begins_with_the_boosters_that_were_chosen()
    {
        Progress.UpdateLevelStars(Unlocked - 1, 3);
        inventory.randomPosRocket.Value = 1;
        var window = Preview(Progress.currentLevelIndex);
        game.Tap(window.Visible<Slot>().First());
        game.Tap(window.Visible<PushLevelWidget>().Single().Visible<Button>().Single());
        Wait(1);
        Assert.False(window.Active);

        Tap(PanelHelper.GetPanel<PushLevelDetailWindow>()!, "Play");
        Wait(1);
        DeclineVideo();
        Assert.Equal([new(PrizeKind.prop_RandomPosRocket, isFree: false, fromWinStreak: false)], game.Status.startBoosters);
        Assert.Equal(SceneId.level_GamePlay, LevelManager.Instance.targetScene);
    }

    [Fact]
    public void Lost_crowns_go_one_after_the_other()
    {
        Progress.UpdateLevelStars(Unlocked - 1, 3);
        game.Status.crownLevelAtStart = 3;
        var panel = new PushLevelLose();
        game.Screen.Add(panel);
        panel.Refresh();
        var said = new List<string>();
        for (var step = 0; step < 60; step++)
        {
            game.Step();
            said.Add(panel.Visible<Bar>().Single().Caption.Value);
        }
        Assert.Equal(["3/3", "2/3", "1/3", "0/3"], said.Distinct());
    }
}
