namespace Cubegrove.LevelLab.Making;

/// <summary>What a level should be.</summary>
/// <param name="Actors">Each plays a role of one drawing.</param>
/// <param name="Guest">Who comes down from the top.</param>
/// <param name="HasCurtains">They hide one of the actors, if he stands so that they can.</param>
/// <param name="IsBreather">A picture of cubes and a few fireworks; no work.</param>
/// <param name="HasFireworks">Pieces that go off together lie ready.</param>
sealed record Wish(string Title, Actor[] Actors, Actor? Guest = null, bool IsTough = false, bool IsBreather = false, bool HasCurtains = false, bool HasFireworks = false, Surprise Surprise = Surprise.None)
{
    /// <summary>Who can stand behind the others where these are few.</summary>
    public IEnumerable<Actor> Grounds { get; init; } = [];
}

/// <summary>
/// Puts levels together: what the obstacles draw, who plays them, the board around it, and the colours of the cubes.
/// Of all that suits it takes what was not seen for long.
/// </summary>
sealed class Composer(Dice dice)
{
    const int FewestCells = 50, FewestCubes = 30, Guests = 2, Leeway = 30;
    /// <summary>A drawing that fills fewer cells needs company: single pieces in a field of cubes look like all others.</summary>
    const int FewDrawn = 12;
    const int FewestOnGround = 6, MostOnGround = 16;
    /// <summary>So much of what stands behind must show, or nobody sees what it draws.</summary>
    const float MostlyThere = .7f;

    const string UsualColours = "rybg", AllColours = "rybgpo";
    static readonly string[] Palettes = [UsualColours, "rybp", "rgbp", "gybp", "rygp", "ogbp", "ybpr", "obgp"];

    readonly List<Drawing> outlines = Drawing.ReadAll("outlines.txt"), figures = Drawing.ReadAll("figures.txt"), paintings = Drawing.ReadAll("paintings.txt");
    /// <summary>The levels that show each drawing.</summary>
    readonly Dictionary<Drawing, List<int>> shown = [];

    /// <param name="title">Of a level that is there already.</param>
    public void Remember(int level, string title)
    {
        if (figures.Concat(paintings).FirstOrDefault(drawing => title.EndsWith($": {drawing.Title}.", StringComparison.Ordinal)) is { } drawing) Note(drawing, level);
    }

    void Note(Drawing drawing, int level)
    {
        if (!shown.TryAdd(drawing, [level])) shown[drawing].Add(level);
    }

    /// <param name="lighter">How many drafts before were too much work; below 0 too little.</param>
    public string Compose(int level, Wish wish, int lighter = 0)
    {
        var staging = Freshest(level, wish.IsBreather ? Paintings : Suitable([.. Staging.Find(figures, lighter > 0 ? wish with { IsTough = false } : wish)], lighter), static staging => staging.Drawing);
        var goesOn = wish.Surprise == Surprise.MoreBelow;
        var layout = new Layout(staging.View, goesOn ? [.. staging.View.Cells] : ChooseBoard(level, staging));
        foreach (var part in staging.Cast) layout.Place(part);
        if (lighter <= 1 && FindGround(level, wish, staging, layout) is { } ground)
        {
            layout.Place(ground);
            staging = staging with { Cast = [.. staging.Cast, ground] };
        }
        if (wish.Guest != null) Invite(wish.Guest, layout, Math.Max(0, 2 * lighter), [.. staging.Cast.Where(static part => part.Actor.Stays).SelectMany(static part => part.Cells).Select(static cell => cell.x)]);
        var palette = MixColours(staging);
        if (wish.IsBreather || wish.HasFireworks) LightFireworks(layout, staging.Drawing);
        LayRockets(layout, [.. staging.Cast.Where(static part => part.Actor.NeedsBlasts).SelectMany(static part => part.Stands)]);
        var iceBreakers = Surprises.Place(wish.Surprise, layout, palette[0], dice);
        layout.LinkFloors();

        var board = layout.Write(wish.IsBreather ? Carpet.Paint(layout, staging.Drawing, dice) : Carpet.Weave(layout, palette.Length, dice), palette);
        var again = goesOn ? BusiestRows(staging) : 0..0;
        return $"""
            # {wish.Title}: {staging.Drawing.Title}.
            moves: 15
            score: 3000
            goals: {string.Join(", ", Goals(wish, staging, palette, again, iceBreakers, lighter > 0 ? 15 : 20 + 5 * dice.Below(3)))}
            drops: {string.Join(", ", palette.Select(static colour => $"{colour} 100"))}{(wish.Surprise == Surprise.Shower ? ", ro 12, bo 6" : "")}
            {(wish.HasCurtains && lighter <= 0 ? HangCurtains(staging, layout.Bottom, NameOf(palette[1])) : "")}
            {board}{(goesOn ? $"\nbelow:\n{string.Join('\n', board.Split('\n')[again].Reverse())}" : "")}

            """;
    }

    /// <summary>Those with few pieces where there was too much to do. Where one actor plays alone only the fuller half: three pieces are no level.</summary>
    static IEnumerable<Staging> Suitable(List<Staging> all, int lighter)
    {
        var isAlone = all.TrueForAll(static staging => staging.Cast.DistinctBy(static part => part.Actor).Count() == 1);
        if (lighter == 0 && !isAlone) return all;
        var byWork = all.OrderBy(static staging => staging.Cast.Sum(static part => part.Stands.Count * part.Actor.Worth));
        return lighter > 0 ? byWork.Take(1 + all.Count / (2 * lighter + 1)) : byWork.Skip(all.Count / 2);
    }

    /// <summary>The rows that come up from below once more, in another order.</summary>
    static Range BusiestRows(Staging staging)
    {
        const int rows = 4;
        var first = Enumerable.Range(0, Drawing.Height - rows + 1).MaxBy(top => staging.Cast.Sum(part => CountIn(part, top..(top + rows))));
        return first..(first + rows);
    }

    static int CountIn(Part part, Range rows) => part.Stands.Count(stand => stand.y >= rows.Start.Value && stand.y < rows.End.Value);

    /// <summary>A picture has its own colours, and others around it.</summary>
    char[] MixColours(Staging staging)
    {
        var painted = staging.Drawing.Colours;
        var palette = (painted != "" ? AllColours : staging.Cast.Exists(static part => part.Actor.WantsEachColour) ? UsualColours : Palettes[dice.Below(Palettes.Length)]).Except(painted).ToArray();
        dice.Shuffle(palette);
        return [.. painted, .. palette.Take(UsualColours.Length - painted.Length)];
    }

    IEnumerable<Staging> Paintings => paintings.Select(static painting => new Staging(painting, new(Width: 9), []));

    /// <summary>First a drawing that no level nearby shows, then one of the ways to use it: those with many ways come no more often.</summary>
    T Freshest<T>(int level, IEnumerable<T> all, Func<T, Drawing> drawing)
    {
        var choice = all.GroupBy(drawing).ToList();
        var furthest = choice.Max(one => DistanceOf(one.Key));
        choice.RemoveAll(one => DistanceOf(one.Key) < furthest);
        var chosen = choice[dice.Below(choice.Count)];
        Note(chosen.Key, level);
        return chosen.ElementAt(dice.Below(chosen.Count()));

        int DistanceOf(Drawing drawing) => Math.Min(Leeway, shown.GetValueOrDefault(drawing)?.Min(other => Math.Abs(other - level)) ?? Leeway);
    }

    /// <summary>One that holds the whole drawing.</summary>
    HashSet<GridPoint> ChooseBoard(int level, Staging staging)
    {
        var drawn = staging.Drawing.Cells(staging.View).ToList();
        var fewest = Math.Max(FewestCells, FewestCubes + staging.Cast.Sum(static part => part.Cells.Count()));
        return Freshest(level,
            from outline in outlines
            from view in new[] { staging.View, staging.View with { OnItsHead = !staging.View.OnItsHead } }
            where outline.Allows(view)
            let cells = outline.Cells(view).ToHashSet()
            where cells.Count >= fewest && cells.IsSupersetOf(drawn)
            select (outline, cells), static board => board.outline).cells;
    }

    /// <summary>Two guests wait at the top, or so many rows below it, one on each side, where they can come down.</summary>
    void Invite(Actor guest, Layout layout, int rows, HashSet<int> blocked)
    {
        var tops = layout.Cubes.GroupBy(static cell => cell.x).ToDictionary(static column => column.Key, column => column.Take(1 + rows).Last());
        var pairs = (from left in tops.Values where left.x < layout.View.Width / 2 && tops.ContainsKey(layout.View.Width - 1 - left.x) select (Left: left, Right: tops[layout.View.Width - 1 - left.x])).ToList();
        var highest = pairs.Min(Depth);
        pairs.RemoveAll(pair => Depth(pair) > highest + 1);
        var chosen = pairs[dice.Below(pairs.Count)];
        layout[chosen.Left] = layout[chosen.Right] = guest.Cell;

        int Depth((GridPoint Left, GridPoint Right) pair) => Math.Max(pair.Left.y, pair.Right.y) + (blocked.Contains(pair.Left.x) || blocked.Contains(pair.Right.x) ? Drawing.Height : 0);
    }

    /// <summary>A second drawing behind the first, where that leaves room. What doesn't fall stands low: columns below it run dry.</summary>
    Part? FindGround(int level, Wish wish, Staging staging, Layout layout)
    {
        var drawn = staging.Drawing.Cells(staging.View).ToList();
        if (!wish.IsBreather && drawn.Count >= FewDrawn) return null;
        var most = Math.Min(MostOnGround, layout.Cubes.Count() - FewestCubes);
        var free = layout.Cubes.Where(cell => !drawn.Exists(other => Math.Abs(other.x - cell.x) + Math.Abs(other.y - cell.y) < 2)).ToHashSet();
        var choice = (from figure in figures
                      where figure.Allows(staging.View) && !figure.Cells(staging.View).Any(cell => figure.At(staging.View, cell) != 'a')
                      let all = figure.Cells(staging.View).ToList()
                      let cells = all.FindAll(free.Contains)
                      where cells.Count >= FewestOnGround && cells.Count <= most && cells.Count >= MostlyThere * all.Count
                      from actor in wish.Grounds
                      where !wish.Actors.Contains(actor) && (actor.Travels || wish.Surprise != Surprise.MoreBelow && cells.Average(static cell => cell.y) > Drawing.Height / 2) && actor.Stand(cells).Count > 0
                      select (figure, part: new Part(actor, actor.Cell, actor.Stand(cells)))).ToList();
        return choice.Count > 0 ? Freshest(level, choice, static one => one.figure).part : null;
    }

    /// <summary>They aim at what only blasts can break.</summary>
    void LayRockets(Layout layout, List<GridPoint> targets)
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
            places.RemoveAll(place => Math.Abs(place.Cell.x - chosen.x) + Math.Abs(place.Cell.y - chosen.y) < 3 || place.Cell == layout.View.Partner(chosen));
        }
    }

    /// <summary>Pairs of pieces that go off together, beside the picture.</summary>
    void LightFireworks(Layout layout, Drawing picture)
    {
        string[] fireworks = ["bo", "ro-", "ro|"];
        var right = new GridPoint(1, 0);
        var places = layout.Cubes.Where(cell => cell.x < layout.View.Width / 2 - 1 && IsFree(cell) && IsFree(cell + right)).ToList();
        if (places.Count == 0) return;
        var place = places[dice.Below(places.Count)];
        foreach (var cell in new[] { place, place + right }) layout.PlacePair(cell, fireworks[dice.Below(fireworks.Length)]);

        bool IsFree(GridPoint cell) => layout.HasCube(cell) && picture.At(layout.View, cell) == null;
    }

    /// <summary>All that the actors bring, and cubes where that is little.</summary>
    IEnumerable<string> Goals(Wish wish, Staging staging, char[] palette, Range again, int iceBreakers, int cubes)
    {
        List<string> goals = [.. staging.Cast.GroupBy(static part => part.Actor.Goal).Select(parts => $"{parts.Key} {parts.Sum(part => (part.Stands.Count + CountIn(part, again)) * part.Actor.Worth)}")];
        if (iceBreakers > 0) goals.Add($"ice_breaker_up {iceBreakers}");
        if (wish.Guest != null) goals.Add($"{wish.Guest.Goal} {Guests}");
        foreach (var colour in palette.Take((wish.IsBreather ? 3 : 2) - goals.Count)) goals.Add($"cube {NameOf(colour)} {(wish.IsBreather ? 40 : cubes)}");
        return goals;
    }

    /// <summary>Over whoever fills a rectangle.</summary>
    static string HangCurtains(Staging staging, int bottom, string colour)
    {
        foreach (var cells in staging.Cast.Select(static part => part.Cells.ToList()))
        {
            int left = cells.Min(static cell => cell.x), low = cells.Max(static cell => cell.y);
            int width = cells.Max(static cell => cell.x) - left + 1, height = low - cells.Min(static cell => cell.y) + 1;
            if (width * height == cells.Count && width > 1 && height > 1) return $"curtains: {width}x{height} at {left} {bottom - low}, cube {colour} 8\n";
        }
        return "";
    }

    static string NameOf(char colour) => colour switch { 'r' => "red", 'y' => "yellow", 'b' => "blue", 'g' => "green", 'p' => "purple", _ => "orange" };
}
