using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Roles;
using Cubegrove.Game.Teams;
namespace Cubegrove.Server.Tests;

/// <summary>Somebody new in a team of the town, on a Sunday.</summary>
public sealed class TeamWeekTests : InTown
{
    readonly Client anna;

    public TeamWeekTests()
    {
        anna = town.Arrive();
        using var entry = anna.Game.Running.Enter();
        Managers.LetOnly<IOpensOnMap>(nameof(TeamTreasureManager), nameof(TeamBattleManager));
        ProgressManager.Instance.UpdateLevelStars(60, 3);
        anna.VisitMap(static () => VantrelHelper.Instance.HasLogin && TeamBattleManager.Instance.IsValid);
        anna.Do(static (servers, answer) => servers.QueryTeam(answer));
        anna.Do(static (servers, answer) => servers.JoinTeam(servers.TeamList[0].id, answer));
    }

    /// <summary>First everything is answered: what is on its way for days would tell of another event.</summary>
    void Sleep(double days)
    {
        var steps = 0;
        anna.Play(() => anna.Answered == anna.Asked.Count && ++steps > 20);
        anna.Game.Sleep(TimeSpan.FromDays(days));
        town.Now += TimeSpan.FromDays(days);
    }

    /// <summary>It opens by itself, and hears how things stand.</summary>
    void See<T>(Func<bool> isTold) where T : TeamEventWindow => anna.VisitMap(() => PanelHelper.GetPanel<T>() is { Shown: true } && isTold());

    [Theory]
    [InlineData(4)]
    [InlineData(8)]                                          // the next treasure runs already
    public void One_event_follows_the_other_and_who_helps_most_wins(int days)
    {
        using var entry = anna.Game.Running.Enter();
        var (battle, treasure) = (TeamBattleManager.Instance, TeamTreasureManager.Instance);
        Sleep(1);
        See<TeamBattleWindow>(() => battle.Ranking.Count > 1);

        anna.VisitMap(() => treasure.IsValid);
        treasure.AddTokens(300);
        anna.VisitMap(() => treasure.OwnPlace == 0);
        Sleep(days);
        See<TeamTreasureWindow>(() => treasure.GetCappedProgress() > 600);       // the others have helped
        Assert.InRange(treasure.ClaimPrize().preProp3, 2, 3);                     // for the first place; the last chest may hold another one

        anna.VisitMap(() => battle.IsRunning || treasure.IsRunning);
        Assert.Equal(days == 4, battle.IsRunning);
    }
}
