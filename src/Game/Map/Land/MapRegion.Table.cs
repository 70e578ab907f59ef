namespace Cubegrove.Game.Map.Land;

partial record MapRegion
{
    /// <summary>In the order of the journey; after the last the first comes again.</summary>
    public static readonly MapRegion[] All =
    [
        new("meadow", 0x74c845, 0xa9e356)
        {
            Sights = ["meadow-mill", "meadow-house", "meadow-barn", "meadow-house-violet", "meadow-field", "meadow-house-sky"],
            Large = ["meadow-tree", "meadow-tree", "meadow-apples", "meadow-bush"],
            Small = ["meadow-bush", "meadow-fence", "meadow-sheep", "meadow-hay", "meadow-daisy", "meadow-marguerite", "meadow-tulip"],
            Flat = ["meadow-tuft"],
        },
        new("woods", 0x4f9f58, 0x74bb62)
        {
            Sights = ["woods-treehouse", "woods-toadstool", "woods-deer"],
            Large = ["woods-fir", "woods-fir", "woods-fir-light", "woods-oak"],
            Small = ["woods-mushroom", "woods-mushroom-amber", "woods-stump", "woods-log", "woods-fern", "woods-fern", "woods-hedgehog"],
            Flat = ["meadow-tuft", "woods-leaf", "woods-leaf"],
            Road = "road-earth",
        },
    ];
}
