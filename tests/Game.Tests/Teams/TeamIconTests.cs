namespace Cubegrove.Game.Tests.Teams;

public class TeamIconTests
{
    [Fact]
    public void No_two_teams_look_alike() =>
        Assert.Equal(TeamIcon.Count, Enumerable.Range(0, TeamIcon.Count).Select(TeamIcon.PicturesOf).Distinct().Count());
}
