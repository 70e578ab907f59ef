using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Tutorials;

/// <summary>Checks in all languages that the text of a guide never covers what it highlights.</summary>
public sealed class GuidePlaceTests : IDisposable
{
    /// <summary>The smallest and the widest stage.</summary>
    static readonly (int Width, int Height)[] Screens = [(720, 1280), (2048, 1536)];

    readonly TestGame game = TestGame.Start();
    readonly List<string> found = [];

    public void Dispose()
    {
        TestHelpers.AssertNone(found);
        game.Dispose();
    }

    [Fact]
    public void Texts_of_level_guides_do_not_cover_the_highlighted_cells()
    {
        ProgressManager.Instance.UpdateLevelStars(19, 3);
        game.Level("r r");
        PanelHelper.ShowPanel<GameWindow>();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(TestGame.AssetFolder, GamePlay.ResPath_A), "zvqguide_*").Order())
        {
            var guide = GuideFile.Read(File.ReadAllBytes(file));
            var level = Path.GetFileNameWithoutExtension(file).Replace("zvqguide", "zvq_level");
            var kind = level[10..] switch
            {
                ['2', '0', _, _, _] => LevelKind.gold_level,
                ['2', '1', _, _, _] => LevelKind.time_limited_level,
                _ => LevelKind.normal,
            };
            (GamePlay.mLevelInfo, guide.tipY) = (new() { kind = kind }, kind == LevelKind.time_limited_level ? -60 : 270);
            Assert.True(game.Board.LoadLevelFile(level));
            CheckAllLanguages(Path.GetFileName(file), () =>
            {
                PanelHelper.HidePanel<GuideWindow_Simple>();             // an open window would keep its first text
                PanelHelper.ShowPanel<GuideWindow_Simple>(window => window.Setup(guide));
                game.Step(10);
            });
        }
    }

    [Fact]
    public void Texts_of_interactive_guides_do_not_cover_the_highlighted_parts()
    {
        var guides = Gallery.Windows.Where(static window => window.Key.Contains("Guide_") || window.Key.Contains("GuideWindow_"));
        foreach (var (name, open) in guides)
        {
            if (name is nameof(GuideWindow_Simple) or nameof(GuideWindow_PropUnlock)) continue;
            var guide = open(game.Screen);
            game.Step(60);
            CheckAllLanguages(name, () => game.Step(3));
            guide.Destroy();
        }
    }

    [Fact]
    public void Text_of_the_start_booster_guide_does_not_cover_the_boosters()
    {
        ProgressManager.Instance.UpdateLevelStars(5, 3);
        game.Screen.Add(new PanelHelper());
        PanelHelper.ShowPanel<LevelPreviewWindow>(static window => window.SetLevel(ProgressManager.Instance.levels[6]));
        game.Step(60);
        CheckAllLanguages("preview", () => game.Step(3));
    }

    [Fact]
    public void Hand_is_in_its_place_in_the_first_frame()
    {
        var guide = Gallery.Windows[nameof(TestBGuide_Combine)](game.Screen);
        game.StepUntil(() => guide.Visible<GuideHand>().Any());
        var hand = guide.Visible<GuideHand>().Single();
        var place = hand.OnStage;
        game.Step();

        Assert.Equal(place, hand.OnStage);
    }

    void CheckAllLanguages(string name, Action show)
    {
        foreach (var screen in Screens)
            foreach (var language in Enum.GetValues<LanguageType>())
            {
                game.Screen.Resize(screen.Width, screen.Height);
                LocalizationManager.Instance.currentLanguage = language;
                show();
                Check($"{name} {language} {screen}");
            }
    }

    void Check(string where)
    {
        var stage = game.Screen.Box;
        var guide = game.Screen.Visible<GuideWindow>().Single();
        Rect[] words = [.. guide.Visible<Speech>().Select(BoxOf), .. guide.Visible<Button>().Select(BoxOf)], lit = [.. FindLit()];
        if (lit.Length == 0) found.Add($"{where}: nothing is lit");
        foreach (var part in words)
        {
            if (part.X < 0 || part.Y < 0 || part.Right > stage.Width || part.Bottom > stage.Height)
                found.Add($"{where}: {part} leaves the stage");
            foreach (var box in lit.Concat(guide.Visible<GuideHand>().Select(static hand => hand.Reach)))
                if (box.And(part) is { Width: > 1, Height: > 1 }) found.Add($"{where}: {part} covers {box}");
        }
    }

    /// <summary>Boxes of all pieces and boosters that are not darkened.</summary>
    IEnumerable<Rect> FindLit()
    {
        if (GamePlay.Instance is { } board)
            foreach (var piece in board.pieces)
                if (GuidedLevel.LightOn(board.ElementOf(piece)) == 1) yield return board.GetBoxOnStage(piece.Place);
        foreach (var part in game.Screen.Visible<PropElement>().Concat<Node>(game.Screen.Visible<Slot>()))
            if (GuidedLevel.LightOn(part) == 1) yield return BoxOf(part);
    }

    Rect BoxOf(Node node) => node.BoxIn(game.Screen);
}
