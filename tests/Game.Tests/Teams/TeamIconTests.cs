namespace Cubegrove.Game.Tests.Teams;

public class TeamIconTests
{
    [Fact]
    public void All_team_icons_are_different() =>
        Assert.Equal(TeamIcon.Count, Enumerable.Range(0, TeamIcon.Count).Select(TeamIcon.PicturesOf).Distinct().Count());
}
