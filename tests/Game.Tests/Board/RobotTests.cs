using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.Board;

public class RobotTests
{
    const string Level = """
        moves: 20
        goals: cube red 20, box 12, chains 4

        r  r   y   y  b  b  g  g
        g  g   r   r  y  y  b  b
        b  =b= g   g  r  r  =y= y
        y  =y= b   b  g  g  =r= r
        r  r   y   y  b  b  g  g
        bx g   r   r  y  y  b  bx
        bx bx  g   g  r  r  bx bx
        bx bx  bx  b  g  bx bx bx
        """;

    /// <summary>A failure found among thousands of simulated games can be repeated by its seed.</summary>
    [Fact]
    public void A_simulated_game_is_repeated_by_its_seed()
    {
        Assert.Equal(Play(Skill.Normal, seed: 3), Play(Skill.Normal, seed: 3));
        Assert.NotEqual(Play(Skill.Normal, seed: 3), Play(Skill.Normal, seed: 4));
    }

    [Fact]
    public async Task Better_simulated_players_win_more_often()
    {
        var won = await TestHelpers.RunInParallel(
            Skill.All,
            static skill => Enumerable.Range(1, 15).Count(seed => Play(skill, (ulong)seed).Moves is > 0 and <= 26));

        Assert.True(won[0] < won[1] && won[1] < won[2], string.Join(' ', won));
    }

    /// <summary>Timed levels aren't on the map.</summary>
    [Fact]
    public void Developers_can_watch_a_simulated_player_in_a_timed_level()
    {
        using var game = TestGame.Start();
        Gallery.Scenes["NormalPlays"](21001);
        game.StepUntil(() => game.Status.movesUsed > 0);
    }

    static (int Moves, int Score) Play(Skill skill, ulong seed)
    {
        using var game = TestGame.Start(seed);
        var robot = Robot.Play(LevelText.Parse(Level), skill);
        game.StepUntil(() => robot.IsDone, seconds: 600);
        return (robot.MovesNeeded, game.Status.score);
    }
}
