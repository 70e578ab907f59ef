namespace Cubegrove.LevelLab.Making;

/// <summary>What only one level of a chapter has.</summary>
enum Surprise
{
    None,
    /// <summary>Boxes whose rockets look for what the goals still need.</summary>
    RocketBoxes,
    /// <summary>They draw back from the edges hit by hit.</summary>
    IceBreakers,
    /// <summary>Rockets and bombs fall in among the cubes.</summary>
    Shower,
    /// <summary>Below the board it goes on. Only pieces that fall can move up with it.</summary>
    MoreBelow,
    /// <summary>They collect a colour, and fire along a row when they are full.</summary>
    BigRockets,
    /// <summary>A ball of all colours on each side.</summary>
    Rainbow,
}

static class Surprises
{
    const int LengthOfIceBreaker = 3, LengthOfRocket = 2;

    public static EItemType? Piece(this Surprise surprise) => surprise switch
    {
        Surprise.RocketBoxes => EItemType.rocketBox,
        Surprise.IceBreakers => EItemType.ice_breaker_up,
        Surprise.BigRockets => EItemType.big_rocket,
        _ => null,
    };

    /// <summary>Puts it on both sides of a board, as often as there is room. Ice-breakers and big rockets look to the middle from the edge.</summary>
    /// <returns>How many ice-breakers there are: they are a goal.</returns>
    public static int Place(Surprise surprise, Layout layout, char colour, Dice dice)
    {
        var (length, most) = surprise switch
        {
            Surprise.IceBreakers => (LengthOfIceBreaker, 2),
            Surprise.BigRockets => (LengthOfRocket, 1),
            Surprise.RocketBoxes => (1, 2),
            Surprise.Rainbow => (1, 1),
            _ => (0, 0),
        };
        var pairs = 0;
        for (; pairs < most; pairs++)
        {
            var places = layout.Cubes.Where(cell => cell.y is > 1 and < Drawing.Height - 1 && (length == 1 || layout.IsEdge(cell)) && HasRoom(layout, cell, length)).ToList();
            if (places.Count == 0) break;
            var place = places[dice.Below(places.Count)];
            for (var step = 1; step < length; step++) layout.PlacePair(place with { x = place.x + step }, Layout.Covered);
            var other = layout.View.Partner(place);
            switch (surprise)
            {
                case Surprise.IceBreakers: (layout[place], layout[other]) = ("i<2", "i>2"); break;
                // a big rocket stands on its left cell
                case Surprise.BigRockets: (layout[place], layout[other with { x = other.x - 1 }], layout[other]) = ($"br>{colour}", $"br<{colour}", Layout.Covered); break;
                default: layout.PlacePair(place, surprise == Surprise.Rainbow ? "cb*" : "rb"); break;
            }
        }
        return surprise == Surprise.IceBreakers ? 2 * pairs : 0;
    }

    static bool HasRoom(Layout layout, GridPoint place, int length) =>
        place.x + length <= layout.View.Width / 2 && Enumerable.Range(place.x, length).All(x => layout.HasCube(place with { x = x }) && layout.HasCube(layout.View.Partner(place with { x = x })));
}
