using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Tests.Events;

/// <summary>Bell contest shown as an animal race.</summary>
public sealed class ZooTests : IDisposable
{
    readonly MapGame game = new(level: 60);

    static ContestManager Contest => CollectActivityNewYear2023Manager.Instance;

    public ZooTests()
    {
        EventGate.Open();
        Contest.BeginNow(hours: 1);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Opens the race window with these scores of rivals. The player has ten bells and comes last of equal scores.</summary>
    NewYear2023ZooWindow Open(params int[] rivals)
    {
        Contest.AddProgress(10, level: 60);
        var ranking = rivals.Select(static (score, i) => new ActivityRankField($"rival {i}", $"{i}", score, 0));
        BellRankingDataManager.Instance.MergeServerRanking([.. ranking], rivals.Length);
        game.ShowHome();
        ((IHomeEntrySource)Contest).OnTapped();
        game.Game.Step(180);
        return PanelHelper.GetPanel<NewYear2023ZooWindow>()!;
    }

    /// <summary>Name and position of each runner, in per cent of the lane.</summary>
    static string Runners(WindowBase window) =>
        string.Join(
            ", ",
            window.Visible<ZooRunWayElement>().Select(static lane => $"{lane.Visible<Text>().First().Value} {100 * lane.Part:0}"));

    [Theory]
    [InlineData("You 0")]
    [InlineData("0 100, You 0", 11)]
    [InlineData("0 0, 1 0, You 0", 10, 10)]
    [InlineData("0 100, 1 60, 2 40, 3 20, You 0", 60, 40, 30, 20)]
    [InlineData("0 100, 1 50, 2 25, 3 13, 4 0, You 0", 50, 30, 20, 15, 10)]
    [InlineData("0 100, 1 78, 2 56, 3 33, 4 11, 5 0", 60, 50, 40, 30, 20, 15)]
    public void Runners_are_placed_by_their_scores(string runners, params int[] rivals)
    {
        Assert.Equal(runners, Runners(Open(rivals)));
    }

    [Fact]
    public void A_player_outside_the_first_places_can_switch_to_the_nearest_rivals()
    {
        var window = Open(60, 50, 40, 30, 20, 15, 10, 5);
        void SwitchView(string direction) => game.Game.Tap(window.Visible<Button>().Single(button =>
            button.Visible<Picture>().Any(picture => picture.Image == $"gifts/step-{direction}")));

        SwitchView("right");
        game.Game.Step(180);
        Assert.Equal("6 100, You 100, 7 0", Runners(window));
        (window.Active, window.Active) = (false, true);
        game.Game.Step(180);
        Assert.Equal("6 100, You 100, 7 0", Runners(window));
        SwitchView("left");
        game.Game.Step(180);
        Assert.StartsWith("0 100, 1 ", Runners(window));
    }

    [Fact]
    public void The_window_starts_the_next_level_and_after_the_end_pays_the_prize()
    {
        var window = Open(60, 50);
        game.Game.Tap(window.Visible<TextButton>().Single());
        game.Game.Step(60);
        Assert.Equal((false, true), (window.Active, MapGame.IsOpen<LevelPreviewWindow>()));
        PanelHelper.HidePanel<LevelPreviewWindow>();

        game.Game.MoveClock(TimeSpan.FromHours(1));
        ((IHomeEntrySource)Contest).OnTapped();
        game.Game.Step(400);
        game.Game.Screen.Keys.Up(Key.Escape);                // ignored by this window and by the home screen below
        game.Game.Step(30);
        Assert.Equal((true, false), (window.Active, MapGame.IsOpen<ExitConfirmWindow>()));

        var hammers = PlayerDataManager.Instance.inventory.hammerNum.Value;
        game.Game.Tap(window.Visible<TextButton>().Single());
        Assert.Equal((hammers + 1, false), (PlayerDataManager.Instance.inventory.hammerNum.Value, Contest.IsValid));
    }
}
