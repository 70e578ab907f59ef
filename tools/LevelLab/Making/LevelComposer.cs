namespace Cubegrove.LevelLab.Making;

/// <summary>The planned content of a generated level.</summary>
/// <param name="Pieces">The kinds of pieces. Each fills one part of the level's drawing.</param>
/// <param name="PieceToBringDown">A piece that players must bring down from the top.</param>
/// <param name="HasCurtains">True to hide one kind of piece behind a curtain, if it fills a rectangle.</param>
/// <param name="IsEasy">True for an easy level with a picture made of cubes and some special pieces.</param>
/// <param name="HasSpecialPairs">True to place pairs of special pieces that can be combined.</param>
sealed record LevelPlan(
    string Title, LevelPiece[] Pieces, LevelPiece? PieceToBringDown = null, bool IsHard = false, bool IsEasy = false,
    bool HasCurtains = false, bool HasSpecialPairs = false, Feature Feature = Feature.None)
{
    /// <summary>Pieces for the background of small drawings.</summary>
    public IEnumerable<LevelPiece> BackgroundPieces { get; init; } = [];
}

/// <summary>
/// Composes levels: the drawing that the obstacles form, the kinds of pieces for its parts, the outline of the board, and
/// the colours of the cubes. Drawings that nearby levels don't show are preferred.
/// </summary>
sealed class LevelComposer(Dice dice)
{
    /// <summary>Minimum number of cells of a board, and minimum number of cubes on it.</summary>
    const int FewestCells = 50, FewestCubes = 30;
    const int CountToBringDown = 2;
    /// <summary>Drawings can be repeated after this number of levels.</summary>
    const int MaxDistance = 30;
    /// <summary>
    /// Smaller drawings get a second drawing as a background, because boards with few pieces among many cubes all look the same.
    /// </summary>
    const int FewestDrawnCells = 12;
    const int FewestInBackground = 6, MostInBackground = 16;
    /// <summary>Share of a background drawing that must be visible for players to recognise it.</summary>
    const float LeastVisible = .7f;

    const string UsualColours = "rybg", AllColours = "rybgpo";
    static readonly string[] Palettes = [UsualColours, "rybp", "rgbp", "gybp", "rygp", "ogbp", "ybpr", "obgp"];

    readonly List<Drawing> outlines = Drawing.ReadAll("outlines.txt");
    readonly List<Drawing> figures = Drawing.ReadAll("figures.txt");
    readonly List<Drawing> paintings = Drawing.ReadAll("paintings.txt");
    /// <summary>Numbers of the levels that show each drawing.</summary>
    readonly Dictionary<Drawing, List<int>> shown = [];

    /// <summary>Notes which drawing an existing level shows. Its name is at the end of the level's title.</summary>
    public void Remember(int level, string title)
    {
        var known = figures.Concat(paintings).FirstOrDefault(drawing => title.EndsWith($": {drawing.Title}.", StringComparison.Ordinal));
        if (known != null) Note(known, level);
    }

    void Note(Drawing drawing, int level)
    {
        if (!shown.TryAdd(drawing, [level])) shown[drawing].Add(level);
    }

    /// <summary>Returns the content of a level file.</summary>
    /// <param name="easing">Number of earlier drafts that were too hard; negative for drafts that were too easy.</param>
    public string Compose(int level, LevelPlan plan, int easing = 0)
    {
        var eased = easing > 0 ? plan with { IsHard = false } : plan;
        var choice = plan.IsEasy ? Paintings : Suitable([.. FilledDrawing.Find(figures, eased)], easing);
        var filled = ChooseRarest(level, choice, static filled => filled.Drawing);
        var hasMoreBelow = plan.Feature == Feature.MoreBelow;
        var layout = new Layout(filled.View, hasMoreBelow ? [.. filled.View.Cells] : ChooseBoard(level, filled));
        foreach (var part in filled.Parts) layout.Place(part);
        if (easing <= 1 && FindBackground(level, plan, filled, layout) is { } background)
        {
            layout.Place(background);
            filled = filled with { Parts = [.. filled.Parts, background] };
        }
        if (plan.PieceToBringDown != null)
        {
            var blocked = filled.Parts.Where(static part => part.Piece.IsPermanent).SelectMany(static part => part.Cells);
            PlacePiecesToBringDown(plan.PieceToBringDown, layout, Math.Max(0, 2 * easing), [.. blocked.Select(static cell => cell.x)]);
        }
        var palette = ChoosePalette(filled);
        if (plan.IsEasy || plan.HasSpecialPairs) PlaceSpecials(layout, filled.Drawing);
        PlaceRockets(layout, [.. filled.Parts.Where(static part => part.Piece.NeedsBlasts).SelectMany(static part => part.Origins)]);
        var iceBreakers = Features.Place(plan.Feature, layout, palette[0], dice);
        layout.LinkAreas();

        var colours = plan.IsEasy ? CubeColours.Paint(layout, filled.Drawing, dice) : CubeColours.Arrange(layout, palette.Length, dice);
        var board = layout.Write(colours, palette);
        var repeatedRows = hasMoreBelow ? BusiestRows(filled) : 0..0;
        var goals = Goals(plan, filled, palette, repeatedRows, iceBreakers, cubes: easing > 0 ? 15 : 20 + 5 * dice.Below(3));
        var drops = palette.Select(static colour => $"{colour} 100");
        return $"""
            # {plan.Title}: {filled.Drawing.Title}.
            moves: 15
            score: 3000
            goals: {string.Join(", ", goals)}
            drops: {string.Join(", ", drops)}{(plan.Feature == Feature.FallingSpecials ? ", ro 12, bo 6" : "")}
            {(plan.HasCurtains && easing <= 0 ? CurtainLine(filled, layout.Bottom, NameOf(palette[1])) : "")}
            {board}{(hasMoreBelow ? $"\nbelow:\n{string.Join('\n', board.Split('\n')[repeatedRows].Reverse())}" : "")}

            """;
    }

    /// <summary>
    /// Selects drawings by the work that they make for players. After drafts that were too hard, only those with little work are left.
    /// After drafts that were too easy, the half with more work is left; also for levels with a single kind of piece, which would look
    /// empty.
    /// </summary>
    static IEnumerable<FilledDrawing> Suitable(List<FilledDrawing> all, int easing)
    {
        var hasOneKind = all.TrueForAll(static filled => filled.Parts.DistinctBy(static part => part.Piece).Count() == 1);
        if (easing == 0 && !hasOneKind) return all;
        var byWork = all.OrderBy(static filled => filled.Parts.Sum(static part => part.Origins.Count * part.Piece.CountForGoal));
        return easing > 0 ? byWork.Take(1 + all.Count / (2 * easing + 1)) : byWork.Skip(all.Count / 2);
    }

    /// <summary>Returns the rows with the most pieces, which are repeated below the board.</summary>
    static Range BusiestRows(FilledDrawing filled)
    {
        const int rows = 4;
        var first = Enumerable.Range(0, Drawing.Height - rows + 1).MaxBy(top => filled.Parts.Sum(part => CountIn(part, top..(top + rows))));
        return first..(first + rows);
    }

    static int CountIn(Part part, Range rows) => part.Origins.Count(origin => origin.y >= rows.Start.Value && origin.y < rows.End.Value);

    /// <summary>Chooses the colours of the cubes: those of the picture, and others for the rest.</summary>
    char[] ChoosePalette(FilledDrawing filled)
    {
        var painted = filled.Drawing.Colours;
        var choice = painted != "" ? AllColours
            : filled.Parts.Exists(static part => part.Piece.NeedsEachColour) ? UsualColours
            : Palettes[dice.Below(Palettes.Length)];
        var palette = choice.Except(painted).ToArray();
        dice.Shuffle(palette);
        return [.. painted, .. palette.Take(UsualColours.Length - painted.Length)];
    }

    IEnumerable<FilledDrawing> Paintings => paintings.Select(static painting => new FilledDrawing(painting, new(Width: 9), []));

    /// <summary>
    /// Chooses a drawing that no nearby level shows, or else the one whose nearest level is furthest away. Then chooses one of the ways to
    /// use it, so that drawings that can be used in many ways don't appear more often than others.
    /// </summary>
    T ChooseRarest<T>(int level, IEnumerable<T> all, Func<T, Drawing> drawing)
    {
        var choice = all.GroupBy(drawing).ToList();
        var furthest = choice.Max(one => DistanceOf(one.Key));
        choice.RemoveAll(one => DistanceOf(one.Key) < furthest);
        var chosen = choice[dice.Below(choice.Count)];
        Note(chosen.Key, level);
        return chosen.ElementAt(dice.Below(chosen.Count()));

        int DistanceOf(Drawing drawing) =>
            Math.Min(MaxDistance, shown.GetValueOrDefault(drawing)?.Min(other => Math.Abs(other - level)) ?? MaxDistance);
    }

    /// <summary>Chooses an outline of the board that contains the whole drawing.</summary>
    HashSet<GridPoint> ChooseBoard(int level, FilledDrawing filled)
    {
        var drawn = filled.Drawing.Cells(filled.View).ToList();
        var fewest = Math.Max(FewestCells, FewestCubes + filled.Parts.Sum(static part => part.Cells.Count()));
        return ChooseRarest(level,
            from outline in outlines
            from view in new[] { filled.View, filled.View with { IsUpsideDown = !filled.View.IsUpsideDown } }
            where outline.Allows(view)
            let cells = outline.Cells(view).ToHashSet()
            where cells.Count >= fewest && cells.IsSupersetOf(drawn)
            select (outline, cells), static board => board.outline).cells;
    }

    /// <summary>Places two pieces that players must bring down, one on each side.</summary>
    /// <param name="depth">Number of cubes above each of them; more make the level easier.</param>
    /// <param name="blockedColumns">Columns in which a piece couldn't reach the bottom.</param>
    void PlacePiecesToBringDown(LevelPiece piece, Layout layout, int depth, HashSet<int> blockedColumns)
    {
        var tops = layout.Cubes.Where(cell => !layout.IsLowest(cell)).GroupBy(static cell => cell.x)
            .ToDictionary(static column => column.Key, column => column.Take(1 + depth).Last());
        var pairs = (from left in tops.Values
                     let right = layout.View.Width - 1 - left.x
                     where left.x < layout.View.Width / 2 && tops.ContainsKey(right)
                     select (Left: left, Right: tops[right])).ToList();
        var highest = pairs.Min(Depth);
        pairs.RemoveAll(pair => Depth(pair) > highest + 1);
        var chosen = pairs[dice.Below(pairs.Count)];
        layout[chosen.Left] = layout[chosen.Right] = piece.Cell;

        int Depth((GridPoint Left, GridPoint Right) pair)
        {
            var isBlocked = blockedColumns.Contains(pair.Left.x) || blockedColumns.Contains(pair.Right.x);
            return Math.Max(pair.Left.y, pair.Right.y) + (isBlocked ? Drawing.Height : 0);
        }
    }

    /// <summary>
    /// Returns a second drawing for the background, or null if none is needed or fits. Pieces that don't fall are only placed in the lower
    /// half, since no cubes get past them.
    /// </summary>
    Part? FindBackground(int level, LevelPlan plan, FilledDrawing filled, Layout layout)
    {
        var drawn = filled.Drawing.Cells(filled.View).ToList();
        if (!plan.IsEasy && drawn.Count >= FewestDrawnCells) return null;
        var most = Math.Min(MostInBackground, layout.Cubes.Count() - FewestCubes);
        var free = layout.Cubes.Where(cell => !drawn.Exists(other => DistanceOf(other, cell) < 2)).ToHashSet();
        var choice = (from figure in figures
                      where figure.Allows(filled.View) && !figure.Cells(filled.View).Any(cell => figure.At(filled.View, cell) != 'a')
                      let all = figure.Cells(filled.View).ToList()
                      let cells = all.FindAll(free.Contains)
                      where cells.Count >= FewestInBackground && cells.Count <= most && cells.Count >= LeastVisible * all.Count
                      let isLow = cells.Average(static cell => cell.y) > Drawing.Height / 2
                      from piece in plan.BackgroundPieces
                      where !plan.Pieces.Contains(piece)
                      where piece.CanMoveUp || isLow && plan.Feature != Feature.MoreBelow
                      where piece.Arrange(cells).Count > 0
                      select (figure, part: new Part(piece, piece.Cell, piece.Arrange(cells)))).ToList();
        return choice.Count > 0 ? ChooseRarest(level, choice, static one => one.figure).part : null;
    }

    static int DistanceOf(GridPoint a, GridPoint b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);

    /// <summary>Places rockets that point at the pieces that only explosions can destroy.</summary>
    void PlaceRockets(Layout layout, List<GridPoint> targets)
    {
        var places = (from target in targets
                      from cell in layout.Cubes
                      where layout.View.Counterpart(cell) is var counterpart && counterpart != cell && layout.HasCube(counterpart)
                      where cell.y == target.y && Math.Abs(cell.x - target.x) > 1 || cell.x == target.x && cell.y > target.y + 1
                      select (Cell: cell, Rocket: cell.y == target.y ? "ro-" : "ro|")).Distinct().ToList();
        for (var pairs = 1 + targets.Count / 5; pairs > 0 && places.Count > 0; pairs--)
        {
            var (chosen, rocket) = places[dice.Below(places.Count)];
            layout.PlacePair(chosen, rocket);
            places.RemoveAll(place => DistanceOf(place.Cell, chosen) < 3 || place.Cell == layout.View.Counterpart(chosen));
        }
    }

    /// <summary>Places pairs of special pieces beside the picture.</summary>
    void PlaceSpecials(Layout layout, Drawing picture)
    {
        string[] fireworks = ["bo", "ro-", "ro|"];
        var right = new GridPoint(1, 0);
        var places = layout.Cubes.Where(cell => cell.x < layout.View.Width / 2 - 1 && IsFree(cell) && IsFree(cell + right)).ToList();
        if (places.Count == 0) return;
        var place = places[dice.Below(places.Count)];
        foreach (var cell in new[] { place, place + right }) layout.PlacePair(cell, fireworks[dice.Below(fireworks.Length)]);

        bool IsFree(GridPoint cell) => layout.HasCube(cell) && picture.At(layout.View, cell) == null;
    }

    /// <summary>Returns the goals: all pieces of the drawings, and cubes if these are too few goals.</summary>
    IEnumerable<string> Goals(LevelPlan plan, FilledDrawing filled, char[] palette, Range repeatedRows, int iceBreakers, int cubes)
    {
        List<string> goals =
        [
            .. from part in filled.Parts
               group (part.Origins.Count + CountIn(part, repeatedRows)) * part.Piece.CountForGoal by part.Piece.Goal into counts
               select $"{counts.Key} {counts.Sum()}",
        ];
        if (iceBreakers > 0) goals.Add($"ice_breaker_up {iceBreakers}");
        if (plan.PieceToBringDown != null) goals.Add($"{plan.PieceToBringDown.Goal} {CountToBringDown}");
        foreach (var colour in palette.Take((plan.IsEasy ? 3 : 2) - goals.Count))
            goals.Add($"cube {NameOf(colour)} {(plan.IsEasy ? 40 : cubes)}");
        return goals;
    }

    /// <summary>Returns the line for a curtain over a kind of piece that fills a rectangle; empty if there is none.</summary>
    static string CurtainLine(FilledDrawing filled, int bottom, string colour)
    {
        foreach (var cells in filled.Parts.Select(static part => part.Cells.ToList()))
        {
            int left = cells.Min(static cell => cell.x), low = cells.Max(static cell => cell.y);
            int width = cells.Max(static cell => cell.x) - left + 1, height = low - cells.Min(static cell => cell.y) + 1;
            if (width * height == cells.Count && width > 1 && height > 1)
                return $"curtains: {width}x{height} at {left} {bottom - low}, cube {colour} 8\n";
        }
        return "";
    }

    static string NameOf(char colour) => colour switch
    {
        'r' => "red",
        'y' => "yellow",
        'b' => "blue",
        'g' => "green",
        'p' => "purple",
        _ => "orange",
    };
}
