using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Tutorials;

/// <summary>Samples of all guides over the same board. The scene level_GamePlay shows them in their own levels.</summary>
sealed class TutorialsSamples : Samples
{
    const string Level = """
        moves: 20
        goals: balloon 4, cube red 20

        r  b  g  y  y  b  r
        b  ba r  r  r  ba b
        g  y  ro bo g  y  g
        y  b  cbr (b) (b) b  g
        b  ba be g  be ba b
        r  g  y  y  b  g  r
        """;

    public TutorialsSamples()
    {
        Window<GamePropGuideWindow>(static window => window.Setup(PrizeKind.prop_hammer));
        Window<GamePropGuideWindow>(static window => window.Setup(PrizeKind.prop_rocket_cross), variant: "cross");
        Window<GamePropGuideWindow>(static window => window.Setup(PrizeKind.prop_ferrisWheel), variant: "ferris");

        Guide<Guide_1_Window>((2, 4), (3, 4), (4, 4));
        Guide<Guide_2_Window>((2, 4), (3, 4), (4, 4));
        Guide<Guide_3_Window>((2, 4), (3, 4), (4, 4));
        Guide<Guide_4_Window>((2, 4), (3, 4), (4, 4));
        Guide<Guide_5_Window>((6, 3), (6, 2));
        Guide<GuideWindow_Balloon>((2, 4), (3, 4), (4, 4));
        Guide<GuideWindow_Bubble>((3, 2), (4, 2));
        Guide<GuideWindow_Bear>((2, 1), (4, 1));
        Guide<GuideWindow_Hammer>();
        Guide<GuideWindow_CrossRocket>();
        Guide<GuideWindow_FerrisWheel>();
        Guide<TestBGuide_Cube>((2, 4), (3, 4), (4, 4));
        Guide<TestBGuide_Prop>();
        Guide<TestBGuide_Combine>();
        Window<GuideWindow_Simple>(static window => window.Setup(Explain(CellAt(2, 4))), before: static () => OpenBoard());
        Window<GuideWindow_PropUnlock>();
    }

    static GuideFileRecord Explain(GridPoint cell)
    {
        var guide = new GuideFileRecord { litCells = { cell } };
        var text = LocalizationManager.Instance.GetText("guide_1")!.text;
        foreach (var language in Enum.GetValues<LanguageType>()) guide.texts[language] = text;
        return guide;
    }

    /// <param name="places">Highlighted cells, counted from the lower left corner of the board.</param>
    void Guide<T>(params (int X, int Y)[] places) where T : GuideWindow, new() => Window<T>(before: () =>
    {
        OpenBoard();
        GamePlay.mGameStatus.guidePositions.Clear();
        GamePlay.mGameStatus.guidePositions.AddRange(places.Select(static place => CellAt(place.X, place.Y)));
    });

    static GridPoint CellAt(int x, int y) => GamePlay.Instance!.mBorder is var border ? new(border.minX + x, border.minY + y) : default;

    static void OpenBoard()
    {
        if (GamePlay.Instance != null) return;
        ProgressManager.Instance.UpdateLevelStars(19, 3);    // high enough to have unlocked all boosters
        TestBGuideManager.Instance.SkipAll();
        GamePlay.mLevelInfo = new();
        RunningGame.Current.Screen.Clear();
        RunningGame.Current.Screen.Add(new BGImageSize(), new GamePlay(), new GameWindow());
        GamePlay.Instance!.BuildLevel(LevelText.Parse(Level));
        GameWindow.Instance!.BeginLevel();
    }
}
