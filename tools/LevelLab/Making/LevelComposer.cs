namespace Cubegrove.LevelLab.Making;

/// <summary>The requirements for a generated level.</summary>
/// <param name="Actors">The kinds of pieces. Each fills one part of the level's drawing.</param>
/// <param name="Guest">A piece that players must bring down from the top.</param>
/// <param name="HasCurtains">True to hide one kind of piece behind a curtain, if it fills a rectangle.</param>
/// <param name="IsBreather">True for an easy level with a picture made of cubes and some special pieces.</param>
/// <param name="HasFireworks">True to place pairs of special pieces that can be combined.</param>
sealed record Wish(
    string Title, Actor[] Actors, Actor? Guest = null, bool IsTough = false, bool IsBreather = false,
    bool HasCurtains = false, bool HasFireworks = false, Surprise Surprise = Surprise.None)
{
    /// <summary>Pieces for the background, if the others are few.</summary>
    public IEnumerable<Actor> Grounds { get; init; } = [];
}

/// <summary>
/// Composes levels: the drawing that the obstacles form, the kinds of pieces for its parts, the outline of the board, and
/// the colours of the cubes. Drawings that nearby levels don't show are preferred.
/// </summary>
sealed class LevelComposer(Dice dice)
{
    const int FewestCells = 50, FewestCubes = 30, Guests = 2, MaxDistance = 30;
    /// <summary>
    /// Number of cells below which a drawing gets a background, since a few pieces among cubes look the same in every
    /// level.
    /// </summary>
    const int FewestDrawnCells = 12;
    const int FewestOnGround = 6, MostOnGround = 16;
    /// <summary>Part of a background drawing that must be visible for it to be recognised.</summary>
    const float LeastVisible = .7f;

    const string UsualColours = "rybg", AllColours = "rybgpo";
    static readonly string[] Palettes = [UsualColours, "rybp", "rgbp", "gybp", "rygp", "ogbp", "ybpr", "obgp"];

    readonly List<Drawing> outlines = Drawing.ReadAll("outlines.txt");
    readonly List<Drawing> figures = Drawing.ReadAll("figures.txt");
    readonly List<Drawing> paintings = Drawing.ReadAll("paintings.txt");
    /// <summary>Numbers of the levels that show each drawing.</summary>
    readonly Dictionary<Drawing, List<int>> shown = [];

    /// <param name="title">Title of the existing level.</param>
    public void Remember(int level, string title)
    {
        var known = figures.Concat(paintings).FirstOrDefault(drawing => title.EndsWith($": {drawing.Title}.", StringComparison.Ordinal));
        if (known != null) Note(known, level);
    }

    void Note(Drawing drawing, int level)
    {
        if (!shown.TryAdd(drawing, [level])) shown[drawing].Add(level);
    }

    /// <param name="lighter">Number of earlier drafts that were too hard; negative for drafts that were too easy.</param>
    public string Compose(int level, Wish wish, int lighter = 0)
    {
        var eased = lighter > 0 ? wish with { IsTough = false } : wish;
        var choice = wish.IsBreather ? Paintings : Suitable([.. FilledDrawing.Find(figures, eased)], lighter);
        var filled = ChooseRarest(level, choice, static filled => filled.Drawing);
        var goesOn = wish.Surprise == Surprise.MoreBelow;
        var layout = new Layout(filled.View, goesOn ? [.. filled.View.Cells] : ChooseBoard(level, filled));
        foreach (var part in filled.Cast) layout.Place(part);
        if (lighter <= 1 && FindGround(level, wish, filled, layout) is { } ground)
        {
            layout.Place(ground);
            filled = filled with { Cast = [.. filled.Cast, ground] };
        }
        if (wish.Guest != null)
        {
            var blocked = filled.Cast.Where(static part => part.Actor.Stays).SelectMany(static part => part.Cells);
            PlaceGuests(wish.Guest, layout, Math.Max(0, 2 * lighter), [.. blocked.Select(static cell => cell.x)]);
        }
        var palette = MixColours(filled);
        if (wish.IsBreather || wish.HasFireworks) PlaceSpecials(layout, filled.Drawing);
        PlaceRockets(layout, [.. filled.Cast.Where(static part => part.Actor.NeedsBlasts).SelectMany(static part => part.Stands)]);
        var iceBreakers = Surprises.Place(wish.Surprise, layout, palette[0], dice);
        layout.LinkFloors();

        var colours = wish.IsBreather ? CubeColours.Paint(layout, filled.Drawing, dice) : CubeColours.Arrange(layout, palette.Length, dice);
        var board = layout.Write(colours, palette);
        var again = goesOn ? BusiestRows(filled) : 0..0;
        var goals = Goals(wish, filled, palette, again, iceBreakers, cubes: lighter > 0 ? 15 : 20 + 5 * dice.Below(3));
        var drops = palette.Select(static colour => $"{colour} 100");
        return $"""
            # {wish.Title}: {filled.Drawing.Title}.
            moves: 15
            score: 3000
            goals: {string.Join(", ", goals)}
            drops: {string.Join(", ", drops)}{(wish.Surprise == Surprise.Shower ? ", ro 12, bo 6" : "")}
            {(wish.HasCurtains && lighter <= 0 ? CurtainLine(filled, layout.Bottom, NameOf(palette[1])) : "")}
            {board}{(goesOn ? $"\nbelow:\n{string.Join('\n', board.Split('\n')[again].Reverse())}" : "")}

            """;
    }

    /// <summary>
    /// Chooses the drawings by their amount of work: those with few pieces after drafts that were too hard, and the fuller
    /// half where a single kind of piece would make an empty level.
    /// </summary>
    static IEnumerable<FilledDrawing> Suitable(List<FilledDrawing> all, int lighter)
    {
        var isAlone = all.TrueForAll(static filled => filled.Cast.DistinctBy(static part => part.Actor).Count() == 1);
        if (lighter == 0 && !isAlone) return all;
        var byWork = all.OrderBy(static filled => filled.Cast.Sum(static part => part.Stands.Count * part.Actor.Worth));
        return lighter > 0 ? byWork.Take(1 + all.Count / (2 * lighter + 1)) : byWork.Skip(all.Count / 2);
    }

    /// <summary>Returns the rows with the most pieces, which are repeated below the board.</summary>
    static Range BusiestRows(FilledDrawing filled)
    {
        const int rows = 4;
        var first = Enumerable.Range(0, Drawing.Height - rows + 1).MaxBy(top => filled.Cast.Sum(part => CountIn(part, top..(top + rows))));
        return first..(first + rows);
    }

    static int CountIn(Part part, Range rows) => part.Stands.Count(stand => stand.y >= rows.Start.Value && stand.y < rows.End.Value);

    /// <summary>Chooses the colours of the cubes: those of the picture, and others for the rest.</summary>
    char[] MixColours(FilledDrawing filled)
    {
        var painted = filled.Drawing.Colours;
        var choice = painted != "" ? AllColours
            : filled.Cast.Exists(static part => part.Actor.WantsEachColour) ? UsualColours
            : Palettes[dice.Below(Palettes.Length)];
        var palette = choice.Except(painted).ToArray();
        dice.Shuffle(palette);
        return [.. painted, .. palette.Take(UsualColours.Length - painted.Length)];
    }

    IEnumerable<FilledDrawing> Paintings => paintings.Select(static painting => new FilledDrawing(painting, new(Width: 9), []));

    /// <summary>
    /// Chooses the drawing that is furthest from the levels that show it already, then one of the ways to use it, so that
    /// drawings with many ways don't appear more often.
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
        var fewest = Math.Max(FewestCells, FewestCubes + filled.Cast.Sum(static part => part.Cells.Count()));
        return ChooseRarest(level,
            from outline in outlines
            from view in new[] { filled.View, filled.View with { OnItsHead = !filled.View.OnItsHead } }
            where outline.Allows(view)
            let cells = outline.Cells(view).ToHashSet()
            where cells.Count >= fewest && cells.IsSupersetOf(drawn)
            select (outline, cells), static board => board.outline).cells;
    }

    /// <summary>
    /// Places two pieces to bring down, one on each side: at the top or up to "rows" cubes below it, in columns that are
    /// not blocked.
    /// </summary>
    void PlaceGuests(Actor guest, Layout layout, int rows, HashSet<int> blocked)
    {
        var tops = layout.Cubes.GroupBy(static cell => cell.x)
            .ToDictionary(static column => column.Key, column => column.Take(1 + rows).Last());
        var pairs = (from left in tops.Values
                     let right = layout.View.Width - 1 - left.x
                     where left.x < layout.View.Width / 2 && tops.ContainsKey(right)
                     select (Left: left, Right: tops[right])).ToList();
        var highest = pairs.Min(Depth);
        pairs.RemoveAll(pair => Depth(pair) > highest + 1);
        var chosen = pairs[dice.Below(pairs.Count)];
        layout[chosen.Left] = layout[chosen.Right] = guest.Cell;

        int Depth((GridPoint Left, GridPoint Right) pair)
        {
            var isBlocked = blocked.Contains(pair.Left.x) || blocked.Contains(pair.Right.x);
            return Math.Max(pair.Left.y, pair.Right.y) + (isBlocked ? Drawing.Height : 0);
        }
    }

    /// <summary>
    /// Returns a second drawing for the background, or null if there is no space. Pieces that don't fall are only placed in
    /// the lower half, since no cubes get past them.
    /// </summary>
    Part? FindGround(int level, Wish wish, FilledDrawing filled, Layout layout)
    {
        var drawn = filled.Drawing.Cells(filled.View).ToList();
        if (!wish.IsBreather && drawn.Count >= FewestDrawnCells) return null;
        var most = Math.Min(MostOnGround, layout.Cubes.Count() - FewestCubes);
        var free = layout.Cubes.Where(cell => !drawn.Exists(other => DistanceOf(other, cell) < 2)).ToHashSet();
        var choice = (from figure in figures
                      where figure.Allows(filled.View) && !figure.Cells(filled.View).Any(cell => figure.At(filled.View, cell) != 'a')
                      let all = figure.Cells(filled.View).ToList()
                      let cells = all.FindAll(free.Contains)
                      where cells.Count >= FewestOnGround && cells.Count <= most && cells.Count >= LeastVisible * all.Count
                      let isLow = cells.Average(static cell => cell.y) > Drawing.Height / 2
                      from actor in wish.Grounds
                      where !wish.Actors.Contains(actor)
                      where actor.Travels || isLow && wish.Surprise != Surprise.MoreBelow
                      where actor.Stand(cells).Count > 0
                      select (figure, part: new Part(actor, actor.Cell, actor.Stand(cells)))).ToList();
        return choice.Count > 0 ? ChooseRarest(level, choice, static one => one.figure).part : null;
    }

    static int DistanceOf(GridPoint a, GridPoint b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);

    /// <summary>Places rockets that point at the pieces that only explosions can destroy.</summary>
    void PlaceRockets(Layout layout, List<GridPoint> targets)
    {
        var places = (from target in targets
                      from cell in layout.Cubes
                      where layout.View.Partner(cell) is var partner && partner != cell && layout.HasCube(partner)
                      where cell.y == target.y && Math.Abs(cell.x - target.x) > 1 || cell.x == target.x && cell.y > target.y + 1
                      select (Cell: cell, Rocket: cell.y == target.y ? "ro-" : "ro|")).Distinct().ToList();
        for (var pairs = 1 + targets.Count / 5; pairs > 0 && places.Count > 0; pairs--)
        {
            var (chosen, rocket) = places[dice.Below(places.Count)];
            layout.PlacePair(chosen, rocket);
            places.RemoveAll(place => DistanceOf(place.Cell, chosen) < 3 || place.Cell == layout.View.Partner(chosen));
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

    /// <summary>Returns the goals: all pieces of the drawing, and cubes if that is not enough.</summary>
    IEnumerable<string> Goals(Wish wish, FilledDrawing filled, char[] palette, Range again, int iceBreakers, int cubes)
    {
        List<string> goals =
        [
            .. from part in filled.Cast
               group (part.Stands.Count + CountIn(part, again)) * part.Actor.Worth by part.Actor.Goal into counts
               select $"{counts.Key} {counts.Sum()}",
        ];
        if (iceBreakers > 0) goals.Add($"ice_breaker_up {iceBreakers}");
        if (wish.Guest != null) goals.Add($"{wish.Guest.Goal} {Guests}");
        foreach (var colour in palette.Take((wish.IsBreather ? 3 : 2) - goals.Count))
            goals.Add($"cube {NameOf(colour)} {(wish.IsBreather ? 40 : cubes)}");
        return goals;
    }

    /// <summary>Returns the line for a curtain over a kind of piece that fills a rectangle; empty if there is none.</summary>
    static string CurtainLine(FilledDrawing filled, int bottom, string colour)
    {
        foreach (var cells in filled.Cast.Select(static part => part.Cells.ToList()))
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
