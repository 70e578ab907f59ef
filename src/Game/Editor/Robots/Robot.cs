using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Editor;

/// <summary>
/// An automatic player. It taps on the board like a person. Games with the same random seed are the same, so that a game in which a fault
/// occurred can be repeated and watched.
/// </summary>
public sealed class Robot(Skill skill, int moves) : Node
{
    /// <summary>
    /// The robot continues when the level's moves are used up, to find out how many moves the level needs. It gives up after this multiple
    /// of the level's moves.
    /// </summary>
    const int MovesFactor = 3;
    /// <summary>Number of moves after which the robot gives up in levels that are limited by time, not by moves.</summary>
    const int MovesAgainstClock = 99;

    /// <summary>Random numbers for the robot's decisions, separate from those of the game but seeded by them.</summary>
    readonly Dice random = new((ulong)Dice.Game.Below(int.MaxValue));

    static GameStatus Status => GamePlay.mGameStatus;

    /// <summary>Opens a board without the game's windows, on which a robot plays the level.</summary>
    public static Robot Play(LevelData level, Skill skill)
    {
        var board = new GamePlay();
        var robot = new Robot(skill, level.moves);
        RunningGame.Current.Screen.Add(board, new PanelHelper(), robot);
        GamePlay.OpenOverlayLayers();
        GamePlay.mLevelInfo = new();
        TestBGuideManager.Instance.SkipAll();
        board.BuildLevel(level);
        Status.movesLimit = level.moves > 0 ? MovesFactor * level.moves : MovesAgainstClock;
        return robot;
    }

    /// <summary>Number of moves that the robot needed to reach the goals, or 0 if it has not reached them.</summary>
    public int MovesNeeded { get; private set; }
    /// <summary>True when the level has ended, including the firework for remaining moves.</summary>
    public bool IsDone { get; private set; }

    protected override void OnUpdate()
    {
        if (IsDone || GamePlay.Instance is not { IsAtRest: true } board) return;
        if (!Status.endWindowShown) MakeMove(board);
        else if (!Status.goalsReached) IsDone = true;
        else if (MovesNeeded == 0) Finish();
    }

    /// <summary>
    /// Ends the game after the goals were reached. If the level has moves left, they become rockets, which add to the score.
    /// </summary>
    void Finish()
    {
        MovesNeeded = Status.movesUsed;
        Status.movesLimit = moves;
        if (MovesNeeded > moves || PanelHelper.GetPanel<EndRocketWindow>() is not { } firework) IsDone = true;
        else firework.SetOnClosed(() => IsDone = true);
    }

    void MakeMove(GamePlay board)
    {
        if (Choose(new MoveJudge(board, skill)) is not { } piece) return;
        var pointer = RunningGame.Current.Screen.Pointer;
        var place = board.GetCellOnStage(piece.x, piece.y);
        pointer.Down(place);
        pointer.Up(place);
    }

    /// <summary>Chooses the best of the moves that the robot notices, or null if no move is possible.</summary>
    BoardPieceInfo? Choose(MoveJudge judge)
    {
        var all = judge.FindMoves();
        if (all.Count == 0) return null;
        var average = all.Average(static move => move.Worth);
        var noticed = all.FindAll(_ => random.Between(0, 1) >= skill.MissedMoves);
        return (noticed.Count > 0 ? noticed : all).MaxBy(move => move.Worth + average * skill.RatingError * random.Between(-1, 1)).Piece;
    }
}
