using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Tutorials;

/// <summary>A real level in its scene, entered by somebody who has won all before it and meets its guides for the first time.</summary>
sealed class GuidedLevel : IDisposable
{
    public const int Second = 60;

    public readonly TestGame Game;

    /// <param name="index">Counted from 0.</param>
    /// <param name="reached">The player's next level.</param>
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

    /// <summary>Until the player may do something.</summary>
    void Begin() => Game.Step(5 * Second);

    /// <summary>As after a loss.</summary>
    public void TryAgain()
    {
        Game.Board.ClearBoard();
        Game.Board.StartLevel(restart: true);
        Begin();
    }

    /// <summary>What a node has of the light: its own, and that of all in which it stands.</summary>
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

    /// <summary>Whoever has read what the level explains taps its button.</summary>
    public void ReadOn()
    {
        Game.Tap(Guide!.Visible<Button>().Single());
        Game.Step(Second / 2);
    }

    /// <summary>Taps every cell but one, counted from the lower left, and those that lie under a button.</summary>
    public void TapAllBut(int x, int y)
    {
        var border = Game.Board.mBorder;
        for (var column = 0; column <= border.maxX - border.minX; column++)
            for (var row = 0; row <= border.maxY - border.minY; row++)
                if ((column, row) != (x, y) && Game.Screen.NodeAt(Game.Board.GetCellOnStage(border.minX + column, border.minY + row)) == null) Game.Tap(column, row);
    }

    /// <summary>Nothing is dark or deaf any more.</summary>
    public void AssertGivenBack()
    {
        IEnumerable<Node?> all = [.. Pieces.Select(Game.Board.ElementOf), .. Game.Board.cellObjects, BGImageSize.Instance, .. Display.All<Picture>()];
        Assert.Equal([1], all.Select(LightOn).Distinct());
        Assert.Null(Game.Board.TappableCells);
    }

    /// <summary>Until what was tapped has had all its effects.</summary>
    public void Settle()
    {
        do Game.Step(Second);
        while (!Game.Board.IsAtRest);
    }

    public bool CanPause()
    {
        Game.Tap(Display.All<Button>().Single(static button => button.All<Picture>().Any(static picture => picture.Image == "ui/pause")));
        return Game.Windows.Contains("GamePauseWindow");
    }
}
