using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Plays the level on the board by itself, tap by tap like anybody else. The same seed gives the same game,
/// so whatever goes wrong in one of thousands can be watched.
/// </summary>
public sealed class Robot(Skill skill, int moves) : Node
{
    /// <summary>It plays on when the moves are used up, so that one game tells what any number of moves would do. At so many times the moves it gives up.</summary>
    const int Patience = 3;
    /// <summary>A level against the clock gives no moves. After so many the robot gives up there.</summary>
    const int MovesAgainstClock = 99;

    /// <summary>Its whims are its own, but they begin with the game's seed.</summary>
    readonly Dice whims = new((ulong)Dice.Game.Below(int.MaxValue));

    static GameStatus Status => GamePlay.mGameStatus;

    /// <summary>Opens a board with nothing around it, and lets a robot play on it.</summary>
    public static Robot Play(LevelData level, Skill skill)
    {
        var board = new GamePlay();
        var robot = new Robot(skill, level.moves);
        RunningGame.Current.Screen.Add(board, new PanelHelper(), robot);
        GamePlay.OpenOverlayLayers();
        GamePlay.mLevelInfo = new();
        TestBGuideManager.Instance.SkipAll();
        board.BuildLevel(level);
        Status.movesLimit = level.moves > 0 ? Patience * level.moves : MovesAgainstClock;
        return robot;
    }

    /// <summary>How many moves the goals took; 0 while they are not met.</summary>
    public int MovesNeeded { get; private set; }
    /// <summary>The level is won or lost, and the firework over.</summary>
    public bool IsDone { get; private set; }

    protected override void OnUpdate()
    {
        if (IsDone || GamePlay.Instance is not { IsAtRest: true } board) return;
        if (!Status.endWindowShown) PlayOn(board);
        else if (!Status.goalsReached) IsDone = true;
        else if (MovesNeeded == 0) Finish();
    }

    /// <summary>Whoever had moves left sees them become rockets; the score counts these.</summary>
    void Finish()
    {
        MovesNeeded = Status.movesUsed;
        Status.movesLimit = moves;
        if (MovesNeeded > moves || PanelHelper.GetPanel<EndRocketWindow>() is not { } firework) IsDone = true;
        else firework.SetOnClosed(() => IsDone = true);
    }

    void PlayOn(GamePlay board)
    {
        if (Choose(new MoveJudge(board, skill)) is not { } piece) return;
        var pointer = RunningGame.Current.Screen.Pointer;
        var place = board.GetCellOnStage(piece.x, piece.y);
        pointer.Down(place);
        pointer.Up(place);
    }

    /// <summary>Of the moves that it sees the one that feels best; none if there is none.</summary>
    BoardPieceInfo? Choose(MoveJudge judge)
    {
        var all = judge.FindMoves();
        if (all.Count == 0) return null;
        var usual = all.Average(static move => move.Worth);
        var seen = all.FindAll(_ => whims.Between(0, 1) >= skill.Overlooks);
        return (seen.Count > 0 ? seen : all).MaxBy(move => move.Worth + usual * skill.Wavers * whims.Between(-1, 1)).Piece;
    }
}
