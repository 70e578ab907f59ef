using Cubegrove.Game.Services;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.LevelLab;

/// <summary>Plays one game of a level without a window.</summary>
static class Trial
{
    /// <summary>Maximum number of steps for a move, and for the automatic player to begin the next one. Longer times are faults.</summary>
    const int LongestMove = 60 * 60, LongestPause = 4 * 60;

    /// <summary>Estimated time that a person needs for the next tap after the board has come to rest.</summary>
    const float SecondsPerTap = .7f;

    /// <param name="first">Another game, whose loaded pictures and texts are used again.</param>
    public static Outcome Play(RunningGame first, LevelData level, Skill skill, ulong seed)
    {
        using var game = first.CreateSibling(seed);
        string? fault = null;
        game.Report = (what, error) => fault ??= $"{what}: {error}";
        game.Logged = (kind, text) => { if (kind == LogKind.Error) fault ??= text; };
        using var entry = game.Enter();
        var files = new DataFolder(Path.Join(Path.GetTempPath(), "cubegrove-lab"));
        game.Provide(files);
        game.Provide<IHostDevice>(new SimulatedDevice(game, files));
        try
        {
            var robot = Robot.Play(level, skill);
            var (status, shuffles) = (GamePlay.mGameStatus, 0);
            var seconds = 0f;
            for (int moves = 0, shuffled = -1, steps = 0, resting = 0; !robot.IsDone && fault == null; steps++)
            {
                game.Step();
                if (robot.MovesNeeded == 0) seconds += (float)RunningGame.StepLength;
                if (status.movesUsed != moves) (moves, steps, resting) = (status.movesUsed, 0, 0);
                if (status.lastShuffleMove > shuffled) shuffles++;
                shuffled = status.lastShuffleMove;
                if (!status.endWindowShown && GamePlay.Instance!.IsAtRest && ++resting == LongestPause) fault = "No move is left.";
                if (steps == LongestMove) fault = "The board never comes to rest.";
            }
            var isWon = robot.MovesNeeded > 0 && robot.MovesNeeded <= level.moves;
            return new(
                seed, robot.MovesNeeded, isWon ? status.score : 0, shuffles,
                CountObstacles(GamePlay.Instance!), seconds + SecondsPerTap * robot.MovesNeeded, fault);
        }
        catch (Exception error)
        {
            return new(seed, 0, 0, 0, 0, 0, error.ToString());
        }
    }

    static int CountObstacles(GamePlay board)
    {
        var count = 0;
        foreach (var piece in board.pieces)
            if (piece.type != EItemType.cube && !GamePlay.IsSimpleSpecial(piece.type)) count++;
        for (var x = board.mBorder.minX; x <= board.mBorder.maxX; x++)
            for (var y = board.mBorder.minY; y <= board.mBorder.maxY; y++)
                if (board.cellGrid[x, y] is { } cell && (cell.TopLayer != EItemType.none || cell.bubble > 0)) count++;
        return count;
    }
}
