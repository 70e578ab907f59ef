using Cubegrove.Desktop;
using Cubegrove.Engine;
using Cubegrove.Engine.Ui;
using Cubegrove.Game.App;
using Cubegrove.Game.Board;
using SkiaSharp;
namespace Cubegrove.Snap;

/// <summary>
/// Draws the boards of many levels side by side, to find dull levels and pieces that are used too often. Reads the level files directly, so
/// that no build is needed after a change.
/// </summary>
sealed class BoardSheet(RunningGame game, QuadPainter painter, Options options)
{
    const int Columns = 8, Rows = 6, Gap = 4, Caption = 22, Letters = 10;
    /// <summary>Number of steps until the borders of all cells are visible.</summary>
    const int Steps = 3;
    /// <summary>Size of the game's screen in pixels, position and size of the board on it, and size of a board on the sheet.</summary>
    const int Width = 360, Height = 640, Top = 162, Side = 356, SideOnSheet = 192;

    readonly SKTypeface typeface = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "assets/fonts/Inter-Medium.ttf"));
    readonly DrawList list = new(game.Assets.Letters);

    /// <summary>Saves as many sheets as needed. From the second one on, a number is added to the file name.</summary>
    public void Save()
    {
        game.Screen.Resize(Width, Height);
        Gallery.Scenes["Board"](1);
        game.Step();
        foreach (var (page, files) in LevelFiles().Chunk(Columns * Rows).Index())
        {
            const int cellWidth = SideOnSheet + Gap, cellHeight = SideOnSheet + Caption + Gap;
            var rows = (files.Length + Columns - 1) / Columns;
            using var sheet = SKSurface.Create(new SKImageInfo(Gap + Columns * cellWidth, Gap + rows * cellHeight));
            sheet.Canvas.Clear(SKColors.White);
            foreach (var (i, file) in files.Index())
                Draw(sheet.Canvas, file, Gap + i % Columns * cellWidth, Gap + i / Columns * cellHeight);
            PictureFiles.Write(page == 0 ? options.Out : PictureFiles.Named(options.Out, $"{page + 1}"), sheet);
        }
    }

    /// <summary>Returns the level files, without levels that copy another one's board.</summary>
    IEnumerable<string> LevelFiles() =>
        from path in options.Boards
        from file in File.Exists(path) ? [path] : Directory.GetFiles(path, "*.txt").Order(StringComparer.Ordinal).ToArray()
        where !File.ReadLines(file).Any(static line => line.StartsWith("like:", StringComparison.Ordinal))
        select file;

    void Draw(SKCanvas canvas, string file, int x, int y)
    {
        var lines = File.ReadLines(file).ToList();
        GamePlay.Instance!.BuildLevel(LevelText.Read(file));
        GamePlay.mGameStatus.runState = GameRunState.none;   // otherwise a level file without moves would be lost at once
        for (var step = 0; step < Steps; step++) game.Step();
        game.Screen.FillDrawList(list);
        var pixels = painter.Render(list, Width, Height).Crop((Width - Side) / 2, Height - Top - Side, Side, Side);
        using var board = SKImage.FromEncodedData(pixels.ToPng());
        var place = SKRect.Create(x, y + Caption, SideOnSheet, SideOnSheet);
        canvas.DrawImage(board, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var font = new SKFont(typeface, Letters);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        Write($"{Path.GetFileNameWithoutExtension(file).Split('_')[2]} {lines[0].TrimStart('#', ' ')}", y + Letters);
        Write($"{Line("moves:")}: {Line("goals:")}", y + 2 * Letters);

        string? Line(string key) => lines.Find(line => line.StartsWith(key, StringComparison.Ordinal))?[key.Length..].Trim();
        void Write(string text, int baseline) =>
            canvas.DrawText(text[..font.BreakText(text, SideOnSheet)], x, baseline, SKTextAlign.Left, font, ink);
    }
}
