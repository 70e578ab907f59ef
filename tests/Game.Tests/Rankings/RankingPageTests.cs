using System.Numerics;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Tests.Rankings;

public sealed class RankingPageTests : IDisposable
{
    readonly MapGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>The player is number 48 of 100.</summary>
    [Fact]
    public void The_players_row_is_pinned_until_it_has_scrolled_completely_into_view()
    {
        const int own = 47;
        Gallery.Scenes["RankPlayers"](1);
        game.Game.Step(120);
        var places = game.Screen.Visible<PlaceList<MainGroup_Ranking_Level_Element>>().Single();
        var (list, room) = (places.Rows, places.Box.Height);

        Assert.Equal((true, "48"), ScrollTo(0));
        Assert.True(list.Box.Height + places.Visible<MainGroup_Ranking_Level_Element>().Last().Box.Height < room);
        Assert.True(ScrollTo(list.EndOf(own) - room - 3).IsPinned);
        Assert.False(ScrollTo(list.EndOf(own) - room).IsPinned);
        Assert.Equal(room, list.Box.Height);
        Assert.False(ScrollTo(list.MaxOffset).IsPinned);

        (bool IsPinned, string Place) ScrollTo(float offset)
        {
            list.Offset = offset;
            game.Game.Step(2);
            var row = places.Visible<MainGroup_Ranking_Level_Element>().SingleOrDefault(row => row.Parent != list);
            return (row != null, row?.Visible<Text>().First().Value ?? "");
        }
    }

    [Fact]
    public void A_drag_scrolls_the_ranking_or_turns_the_page_and_a_button_jumps_to_the_end()
    {
        Gallery.Scenes["RankPlayers"](1);
        game.Screen.Clear();
        game.Game.Step();
        var home = game.ShowHome();
        GoTo(home, MainTab.ranking);
        game.Game.Step(120);
        var list = home.Visible<PlaceList<MainGroup_Ranking_Level_Element>>().Single().Rows;
        var row = list.Children[3].OnStage;

        game.Game.Drag(row, row - new Vector2(0, 150));
        Assert.InRange(list.Offset, 100, 200);
        game.Game.Tap(home.Visible<MainGroup_Ranking_TopBottom>().Single().Visible<TextButton>().Last());
        game.Game.Step(60);
        Assert.Equal(list.MaxOffset, list.Offset, 1.0);

        game.Game.Drag(row, row - new Vector2(150, 0));
        Assert.Equal(MainTab.home, home.currentTab);
    }

    void GoTo(MainGroupWindow home, MainTab tab) => game.Game.Tap(home.Visible<TabButton>().ElementAt(tab - MainTab.shop));

    [Theory]
    [InlineData(248, 249)]
    [InlineData(ProgressManager.LevelCount, ProgressManager.LevelCount)]
    public void A_row_shows_a_level_that_exists_even_if_the_player_has_won_all(int wonLevels, int level)
    {
        var row = new MainGroup_Ranking_Level_Element();
        game.Screen.Add(row);
        row.Show(new(0, new("", "", "", new() { CurLevel = wonLevels }, IsMe: false), Rounds: 0, BeyondTop: false));
        game.Game.Step();
        Assert.Contains($"Level {level}", row.Visible<Text>().Select(static text => text.Value));
    }

    [Fact]
    public void The_ranking_page_asks_for_a_name_once()
    {
        UserNameManager.Instance.SetHasInputName(false);
        var home = game.ShowHome();
        GoTo(home, MainTab.ranking);
        game.Game.Step(15);
        GoTo(home, MainTab.home);
        game.Game.Step(60);
        Assert.False(MapGame.IsOpen<InputNameWindow>());

        GoTo(home, MainTab.ranking);
        game.Game.Step(60);
        Assert.True(MapGame.IsOpen<InputNameWindow>());

        PanelHelper.GetPanel<InputNameWindow>()!.OnEscape();
        game.Game.Step(30);
        GoTo(home, MainTab.home);
        game.Game.Step(30);
        GoTo(home, MainTab.ranking);
        game.Game.Step(60);
        Assert.False(MapGame.IsOpen<InputNameWindow>());
    }
}
