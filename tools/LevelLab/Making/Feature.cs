namespace Cubegrove.LevelLab.Making;

/// <summary>A special feature that one level of each chapter has.</summary>
enum Feature
{
    None,
    /// <summary>Boxes with rockets that fly to pieces that the goals still need.</summary>
    RocketBoxes,
    /// <summary>Ice breakers at the edges. Each hit shortens the track of ice behind them by one cell.</summary>
    IceBreakers,
    /// <summary>Rockets and bombs that fall in among the cubes.</summary>
    FallingSpecials,
    /// <summary>More rows below the board, which move up. Only pieces that fall can be in them.</summary>
    MoreBelow,
    /// <summary>Big rockets, which collect cubes of a colour and then clear a row.</summary>
    BigRockets,
    /// <summary>A colour ball on each side.</summary>
    ColourBalls,
}

/// <summary>Adds the special features to boards.</summary>
static class Features
{
    const int LengthOfIceBreaker = 3, LengthOfRocket = 2;

    /// <summary>Returns the piece that players must know before a level has the feature; null if there is none.</summary>
    public static EItemType? Piece(this Feature feature) => feature switch
    {
        Feature.RocketBoxes => EItemType.rocketBox,
        Feature.IceBreakers => EItemType.ice_breaker_up,
        Feature.BigRockets => EItemType.big_rocket,
        _ => null,
    };

    /// <summary>
    /// Places the feature's pieces symmetrically on both sides, as far as there is space. Ice breakers and big rockets are at the edge. Big
    /// rockets point to the middle. Ice breakers point outwards, so their track lies towards the middle.
    /// </summary>
    /// <returns>The number of ice breakers, which are also a goal.</returns>
    public static int Place(Feature feature, Layout layout, char colour, Dice dice)
    {
        var (length, maxPairs) = feature switch
        {
            Feature.IceBreakers => (LengthOfIceBreaker, 2),
            Feature.BigRockets => (LengthOfRocket, 1),
            Feature.RocketBoxes => (1, 2),
            Feature.ColourBalls => (1, 1),
            _ => (0, 0),
        };
        var pairs = 0;
        for (; pairs < maxPairs; pairs++)
        {
            var places = layout.Cubes
                .Where(cell => cell.y is > 1 and < Drawing.Height - 1)
                .Where(cell => (length == 1 || layout.IsFirstInRow(cell)) && HasRoom(layout, cell, length))
                .ToList();
            if (places.Count == 0) break;
            var place = places[dice.Below(places.Count)];
            for (var step = 1; step < length; step++) layout.PlacePair(place with { x = place.x + step }, Layout.Covered);
            var other = layout.View.Counterpart(place);
            switch (feature)
            {
                case Feature.IceBreakers: (layout[place], layout[other]) = ("i<2", "i>2"); break;
                case Feature.BigRockets:                     // the position of a big rocket is its left cell
                    layout[place] = $"br>{colour}";
                    layout[other with { x = other.x - 1 }] = $"br<{colour}";
                    layout[other] = Layout.Covered;
                    break;
                default: layout.PlacePair(place, feature == Feature.ColourBalls ? "cb*" : "rb"); break;
            }
        }
        return feature == Feature.IceBreakers ? 2 * pairs : 0;
    }

    static bool HasRoom(Layout layout, GridPoint place, int length) =>
        place.x + length <= layout.View.Width / 2
        && Enumerable.Range(place.x, length).Select(x => place with { x = x }).All(cell => HasCubes(layout, cell));

    static bool HasCubes(Layout layout, GridPoint cell) => layout.HasCube(cell) && layout.HasCube(layout.View.Counterpart(cell));
}
