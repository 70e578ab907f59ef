namespace Cubegrove.LevelLab.Making;

/// <summary>A role of a drawing, and who plays it.</summary>
/// <param name="Cell">How he looks in the picture of the level.</param>
/// <param name="Stands">The lower left cells of his pieces.</param>
sealed record Part(Actor Actor, string Cell, List<GridPoint> Stands)
{
    public IEnumerable<GridPoint> Cells => Stands.SelectMany(Actor.Under);
}

/// <summary>A drawing with all its parts given away.</summary>
sealed record Staging(Drawing Drawing, View View, List<Part> Cast)
{
    const string Roles = "abc";

    /// <summary>All ways to play a drawing with the wished actors.</summary>
    public static IEnumerable<Staging> Find(List<Drawing> drawings, Wish wish) =>
        from drawing in drawings
        from view in View.All
        where drawing.Allows(view)
        let places = Roles.Select(role => drawing.Cells(view, role).ToList()).Where(static place => place.Count > 0).ToList()
        from actors in Orders(wish.Actors, places.Count)
        let cast = places.Zip(actors, (place, part) => new Part(part.Actor, part.IsTougher || wish.IsTough ? part.Actor.Tougher : part.Actor.Cell, part.Actor.Stand(place))).ToList()
        where cast.TrueForAll(static part => part.Stands.Count > 0)
        select new Staging(drawing, view, cast);

    /// <summary>One actor may play two roles, if he has a tougher side.</summary>
    static IEnumerable<(Actor Actor, bool IsTougher)[]> Orders(Actor[] actors, int roles)
    {
        if (actors.Length == roles) return Permutations(actors).Select(static order => order.Select(static actor => (actor, false)).ToArray());
        return roles == 2 && actors is [var one] && one.Tougher != one.Cell ? [[(one, false), (one, true)]] : [];
    }

    static IEnumerable<Actor[]> Permutations(Actor[] actors) => actors.Length <= 1 ? [actors] :
        from first in actors from rest in Permutations([.. actors.Where(other => other != first)]) select (Actor[])[first, .. rest];
}
