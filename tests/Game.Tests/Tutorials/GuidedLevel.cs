using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Tutorials;

/// <summary>Level of the game, played by a player who has won all levels before it and has not seen any guide yet.</summary>
sealed class GuidedLevel : IDisposable
{
    public const int Second = 60;

    public readonly TestGame Game;

    /// <param name="index">Zero-based index of the level.</param>
    /// <param name="reached">Zero-based index of the player's next level.</param>
    /// <param name="waits">False to return before the start animations are over.</param>
    public GuidedLevel(int index, int reached, int hammers = 1, ulong seed = 1, bool waits = true)
    {
        Game = TestGame.Start(seed);
        if (reached > 0) ProgressManager.Instance.UpdateLevelStars(reached - 1, 3);
        PlayerDataManager.Instance.inventory.SetGameProp1(hammers);
        GamePlay.mLevelInfo = ProgressManager.Instance.levels[index];
        Game.Screen.Add(new LevelScene());
        if (waits) Begin(); else Game.Step(2);
    }

    public void Dispose() => Game.Dispose();

    public static GameWindow Display => GameWindow.Instance!;

    public static GuideWindow? Guide => PanelHelper.Open<GuideWindow>().SingleOrDefault();

    /// <summary>Waits until the start animations are over.</summary>
    void Begin() => Game.Step(5 * Second);

    /// <summary>Restarts the level, as after a loss.</summary>
    public void TryAgain()
    {
        Game.Board.ClearBoard();
        Game.Board.StartLevel(restart: true);
        Begin();
    }

    /// <summary>Brightness of a node, including that of its parents. 1 means not darkened.</summary>
    public static float LightOn(Node? node) => node == null ? 1 : MathF.Round(node.Light * LightOn(node.Parent), 3);

    public float LightAt(int x, int y) => LightOn(Game.Board.ElementOf(Game.Piece(x, y)!));

    public List<BoardPieceInfo> Pieces
    {
        get
        {
            var all = new List<BoardPieceInfo>();
            foreach (var piece in Game.Board.pieces) all.Add(piece);
            return all;
        }
    }

    /// <summary>Closes an open level guide by its button.</summary>
    public void CloseLevelGuide()
    {
        Game.Tap(Guide!.Visible<Button>().Single());
        Game.Step(Second / 2);
    }

    /// <summary>Taps every cell except the given one, counted from the lower left, and except cells below a button.</summary>
    public void TapAllExcept(int x, int y)
    {
        var border = Game.Board.mBorder;
        for (var column = 0; column <= border.maxX - border.minX; column++)
            for (var row = 0; row <= border.maxY - border.minY; row++)
            {
                var cell = Game.Board.GetCellOnStage(border.minX + column, border.minY + row);
                if ((column, row) != (x, y) && Game.Screen.NodeAt(cell) == null) Game.Tap(column, row);
            }
    }

    /// <summary>Asserts that nothing is darkened and all cells can be tapped again.</summary>
    public void AssertNothingIsBlocked()
    {
        IEnumerable<Node?> all =
            [.. Pieces.Select(Game.Board.ElementOf), .. Game.Board.cellObjects, BGImageSize.Instance, .. Display.All<Picture>()];
        Assert.Equal([1], all.Select(LightOn).Distinct());
        Assert.Null(Game.Board.TappableCells);
    }

    /// <summary>Waits until the board is at rest.</summary>
    public void Settle()
    {
        Game.Step(Second);
        Game.StepUntil(() => Game.Board.IsAtRest);
    }

    public bool CanPause()
    {
        Game.Tap(Display.All<Button>().Single(static button => button.All<Picture>().Any(static picture => picture.Image == "ui/pause")));
        return Game.Windows.Contains("GamePauseWindow");
    }
}
