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

    /// <summary>Whatever a robot has met in one of thousands of games can be met again by its seed.</summary>
    [Fact]
    public void A_seed_repeats_a_game()
    {
        Assert.Equal(Play(Skill.Normal, seed: 3), Play(Skill.Normal, seed: 3));
        Assert.NotEqual(Play(Skill.Normal, seed: 3), Play(Skill.Normal, seed: 4));
    }

    [Fact]
    public async Task Who_plays_better_wins_more_often()
    {
        var won = await Looking.SideBySide(Skill.All, static skill => Enumerable.Range(1, 15).Count(seed => Play(skill, (ulong)seed).Moves is > 0 and <= 26));

        Assert.True(won[0] < won[1] && won[1] < won[2], string.Join(' ', won));
    }

    static (int Moves, int Score) Play(Skill skill, ulong seed)
    {
        using var game = TestGame.Start(seed);
        var robot = Robot.Play(LevelText.Parse(Level), skill);
        while (!robot.IsDone) game.Step();
        return (robot.MovesNeeded, game.Status.score);
    }
}
