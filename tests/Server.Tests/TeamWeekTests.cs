using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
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
        anna.VisitMap(static () => TeamBattleManager.Instance.IsValid);
        anna.Do(static (servers, answer) => servers.QueryTeam(answer));
        anna.Do(static (servers, answer) => servers.JoinTeam(servers.TeamList[0].id, answer));
    }

    void Sleep(double days)
    {
        anna.Game.Sleep(TimeSpan.FromDays(days));
        town.Now += TimeSpan.FromDays(days);
    }

    /// <summary>It opens by itself.</summary>
    T Visit<T>() where T : TeamEventWindow
    {
        anna.VisitMap(static () => PanelHelper.GetPanel<T>() is { Shown: true });
        return PanelHelper.GetPanel<T>()!;
    }

    [Fact]
    public void One_event_follows_the_other_and_who_helps_most_wins()
    {
        using var entry = anna.Game.Running.Enter();
        var (battle, treasure) = (TeamBattleManager.Instance, TeamTreasureManager.Instance);
        Sleep(1);
        var window = Visit<TeamBattleWindow>();
        anna.Play(() => battle.Ranking.Count > 1);
        Assert.Equal(TeamEventStatus.no_join, battle.AinStatus);
        window.OnEscape();

        anna.VisitMap(() => treasure.IsValid);
        treasure.AddTokens(300);
        anna.VisitMap(() => treasure.Pending == 0);
        Sleep(4);
        Visit<TeamTreasureWindow>();
        anna.Play(() => treasure.CanClaimPrize);
        Assert.Equal((0, true), (treasure.OwnPlace, treasure.GetCappedProgress() > 300));
        Assert.Equal(2, treasure.ClaimPrize().preProp3);

        anna.VisitMap(() => battle.IsValid);
        Assert.False(treasure.IsValid);
    }
}
