namespace Cubegrove.LevelLab.Making;

/// <summary>A part of a drawing with the kind of piece that fills it.</summary>
/// <param name="Cell">The piece in the notation of level files.</param>
/// <param name="Stands">The lower left cells of the pieces.</param>
sealed record Part(Actor Actor, string Cell, List<GridPoint> Stands)
{
    public IEnumerable<GridPoint> Cells => Stands.SelectMany(Actor.Under);
}

/// <summary>A drawing whose parts are all assigned to kinds of pieces.</summary>
sealed record FilledDrawing(Drawing Drawing, View View, List<Part> Cast)
{
    const string Roles = "abc";

    /// <summary>Returns all ways to fill the drawings with the requested pieces.</summary>
    public static IEnumerable<FilledDrawing> Find(List<Drawing> drawings, Wish wish) =>
        from drawing in drawings
        from view in View.All
        where drawing.Allows(view)
        let places = Roles.Select(role => drawing.Cells(view, role).ToList()).Where(static place => place.Count > 0).ToList()
        from actors in Orders(wish.Actors, places.Count)
        let cast = places.Zip(actors, (place, part) => Fill(place, part.Actor, part.IsTougher || wish.IsTough)).ToList()
        where cast.TrueForAll(static part => part.Stands.Count > 0)
        select new FilledDrawing(drawing, view, cast);

    static Part Fill(List<GridPoint> place, Actor actor, bool isTough) =>
        new(actor, isTough ? actor.Tougher : actor.Cell, actor.Stand(place));

    /// <summary>
    /// Assigns the pieces to the parts in all possible orders. A single kind can fill two parts if it has a version for
    /// hard levels.
    /// </summary>
    static IEnumerable<(Actor Actor, bool IsTougher)[]> Orders(Actor[] actors, int roles)
    {
        if (actors.Length == roles)
            return Permutations(actors).Select(static order => order.Select(static actor => (actor, false)).ToArray());
        return roles == 2 && actors is [var one] && one.Tougher != one.Cell ? [[(one, false), (one, true)]] : [];
    }

    static IEnumerable<Actor[]> Permutations(Actor[] actors) => actors.Length <= 1 ? [actors] :
        from first in actors from rest in Permutations([.. actors.Where(other => other != first)]) select (Actor[])[first, .. rest];
}
