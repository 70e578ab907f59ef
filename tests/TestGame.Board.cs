using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Tests;

/// <summary>Lets tests play a level on the board. Columns and rows are counted from the lower-left cell of the level.</summary>
partial class TestGame
{
    const int Left = 46, Bottom = 78;

    public GamePlay Board => GamePlay.Instance!;
    public GameStatus Status => GamePlay.mGameStatus;

    /// <summary>Loads a level.</summary>
    /// <param name="board">The rows of the board, as in the files in content/levels. <see cref="PieceText"/> explains the codes.</param>
    /// <param name="more">Further lines as in these files: drops, curtains, or rows above and below the board.</param>
    public void Level(string board, int moves = 20, string goals = "cube orange 99", string more = "", LevelKind kind = LevelKind.normal)
    {
        var level = LevelText.Parse($"moves: {moves}\ngoals: {goals}\n{more}\nboard:\n{board}");
        GamePlay.mLevelInfo = new() { kind = kind };
        if (GamePlay.Instance == null)
        {
            Screen.Add(new GamePlay(), new PanelHelper());
            busy.Add(() => !Board.IsAtRest);
            TestBGuideManager.Instance.SkipAll();            // guides about special pieces would block the taps
        }
        Board.BuildLevel(level);
        Step();                                              // finds the groups of cubes
    }

    public LevelTarget Goal(int index) => Board.mTargetList[index];
    public BoardCell Cell(int x, int y) => Board.cellGrid[Left + x, Bottom + y]!;
    public BoardPieceInfo? Piece(int x, int y) => Board.PieceAt(Left + x, Bottom + y);

    public void Tap(int x, int y) => TapCell(Left + x, Bottom + y);
    public void Tap(BoardPieceInfo piece) => TapCell(piece.x, piece.y);

    void TapCell(int x, int y)
    {
        Screen.Layout();
        Tap(Board.mContent.OnStage + new Vector2(x + .5f, -y - .5f) * GamePlay.Scale_X * Board.StageUnitsPerUnit);
    }

    public void Hit(int x, int y, int strength = 1) => Board.HitCell(Left + x, Bottom + y, strength);

    /// <summary>The current rows of the board, as in a level file but without layers and other details.</summary>
    public string BoardText
    {
        get
        {
            var border = Board.mBorder;
            return string.Join('\n', Enumerable.Range(border.minY, border.maxY - border.minY + 1).Reverse().Select(y =>
                string.Join(' ', Enumerable.Range(border.minX, border.maxX - border.minX + 1).Select(x => Letters(x, y)))));
        }
    }

    string Letters(int x, int y) => Board.cellGrid[x, y] == null ? "." : Board.PieceAt(x, y) switch
    {
        null => "_",
        { type: EItemType.cube } cube => $"{"-yrbgpo"[(int)cube.color]}",
        var piece => PieceKinds.Of(piece.type).Code,
    };
}
