using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Roles;
using Cubegrove.Game.Teams;
namespace Cubegrove.Server.Tests;

/// <summary>Starts on a Sunday with a new member in a team of simulated players.</summary>
public sealed class TeamWeekTests : ServerTestBase
{
    readonly Client anna;

    public TeamWeekTests()
    {
        anna = host.AddClient();
        using var entry = anna.Game.Running.Enter();
        Managers.Restrict<IMapPopUpSource>(nameof(TeamTreasureManager), nameof(TeamBattleManager));
        ProgressManager.Instance.UpdateLevelStars(60, 3);
        anna.VisitMap(static () => VantrelHelper.Instance.HasLogin && TeamBattleManager.Instance.IsValid);
        anna.SendRequest(static (servers, answer) => servers.QueryTeam(answer));
        anna.SendRequest(static (servers, answer) => servers.JoinTeam(servers.TeamList[0].id, answer));
    }

    /// <summary>
    /// Waits for all running requests first, because their answers would belong to an earlier event, and then moves the clocks.
    /// </summary>
    void LetDaysPass(double days)
    {
        anna.WaitForAnswers();
        anna.Game.MoveClock(TimeSpan.FromDays(days));
        host.Now += TimeSpan.FromDays(days);
    }

    /// <summary>Visits the map again and again, as players do, until the condition holds.</summary>
    void VisitMapUntil(Func<bool> condition)
    {
        for (var visits = 0; visits < 20 && !condition(); visits++)
        {
            var steps = 0;
            anna.VisitMap(() => condition() || ++steps > 600);
            TeamBattleManager.Instance.ClaimPrize();         // the team can be one of the best, and the battle waits for this
        }
        Assert.True(condition());
    }

    /// <summary>Visits the map until the window of the event has opened by itself and the condition holds.</summary>
    void WaitForWindow<T>(Func<bool> condition) where T : TeamEventWindow =>
        VisitMapUntil(() => PanelHelper.GetPanel<T>() is { Shown: true } && condition());

    /// <summary>Players set the clock forward to get new lives, and then back.</summary>
    [Fact]
    public void A_race_does_not_begin_early_if_the_player_sets_the_clock()
    {
        using var entry = anna.Game.Running.Enter();
        var race = CupRaceManager.Instance;
        anna.WaitForAnswers();
        anna.Game.MoveClock(TimeSpan.FromDays(1));           // to Monday, when a race begins
        CloseWindow();
        Assert.False(race.IsValid);

        host.Now += TimeSpan.FromDays(1);
        CloseWindow();
        anna.RunUntil(() => race.IsRunning);

        void CloseWindow()
        {
            PanelHelper.ShowPanel("SettingWindow");
            PanelHelper.HideAll();                           // others have opened by themselves
            anna.WaitForAnswers();
        }
    }

    [Theory]
    [InlineData(4)]
    [InlineData(8)]                                          // the next treasure is already running
    public void Battle_and_treasure_follow_each_other_and_the_best_member_gets_the_first_prize(int days)
    {
        using var entry = anna.Game.Running.Enter();
        var (battle, treasure) = (TeamBattleManager.Instance, TeamTreasureManager.Instance);
        LetDaysPass(1);
        WaitForWindow<TeamBattleWindow>(() => battle.Ranking.Count > 1);
        anna.WaitForAnswers();
        PanelHelper.HidePanel<TeamBattleWindow>();
        anna.RunUntil(() => treasure.IsRunning);             // without another visit to the map, so that the next level counts
        treasure.AddTokens(300);
        VisitMapUntil(() => treasure.OwnPlace == 0);
        LetDaysPass(days);
        WaitForWindow<TeamTreasureWindow>(() => treasure.Ranking.Count > 1);
        anna.WaitForAnswers();
        Assert.True(treasure.GetCappedProgress() > 300);     // includes the points of simulated members
        // prize for the first place, and perhaps another one from the last chest
        Assert.InRange(treasure.ClaimPrize().preProp3, 2, 3);

        VisitMapUntil(() => battle.IsRunning || treasure.IsRunning);
        Assert.Equal(days == 4, battle.IsRunning);
    }

    /// <summary>The server in the game uses the clock of the machine, which can be wrong for some time.</summary>
    [Fact]
    public void Team_events_go_on_after_the_clock_was_ahead()
    {
        using var entry = anna.Game.Running.Enter();
        LetDaysPass(400);
        VisitMapUntil(static () => TeamTreasureManager.Instance is { IsRunning: true, Ranking.Count: > 0 });
        LetDaysPass(-400);
        VisitMapUntil(static () => TeamBattleManager.Instance.IsRunning);
    }
}
