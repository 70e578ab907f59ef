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
            Fliers = ["butterfly", "butterfly-rose", "dove"],
            River = "river",
        },
        new("woods", 0x4f9f58, 0x74bb62)
        {
            Sights = ["woods-treehouse", "woods-toadstool", "woods-deer"],
            Large = ["woods-fir", "woods-fir", "woods-fir-light", "woods-oak"],
            Small = ["woods-mushroom", "woods-mushroom-amber", "woods-stump", "woods-log", "woods-fern", "woods-fern", "woods-hedgehog"],
            Flat = ["meadow-tuft", "woods-leaf", "woods-leaf"],
            Road = "road-earth",
            Fliers = ["butterfly-sky", "butterfly"],
            River = "river",
        },
        new("beach", 0xf6da9a, 0xffefc4)
        {
            Sights = ["beach-castle", "beach-hut", "beach-tower", "beach-hut-rose"],
            Large = ["beach-palm", "beach-palm", "beach-palm", "beach-parasol", "beach-parasol-amber", "beach-rock"],
            Small = ["beach-crab", "beach-shell", "beach-starfish", "beach-ball", "beach-bucket", "beach-board", "beach-rock"],
            Flat = ["beach-ripple", "beach-ripple", "beach-pebbles"],
            Road = "road-planks",
            Fliers = ["harbour-gull"],
        },
        new("orchard", 0x9ccd45, 0xcbe872)
        {
            Sights = ["orchard-greenhouse", "orchard-stall", "orchard-hives"],
            Large = ["orchard-orange", "orchard-lemon", "orchard-cherry", "orchard-plum"],
            Small = ["orchard-basket", "orchard-basket-lemon", "orchard-ladder", "orchard-barrow", "orchard-pumpkin", "orchard-bunny", "orchard-sunflower", "orchard-sunflower"],
            Flat = ["meadow-tuft", "orchard-windfall"],
            Fliers = ["orchard-bee", "butterfly", "orchard-bee"],
            River = "river",
        },
        new("desert", 0xefb566, 0xfbd594)
        {
            Sights = ["desert-pyramid", "desert-oasis", "desert-tent", "desert-temple"],
            Large = ["desert-cactus", "desert-cactus", "desert-arch", "desert-rocks", "desert-cactus-round"],
            Small = ["desert-camel", "desert-pot", "desert-weed", "desert-lizard", "desert-cactus-round", "desert-rocks"],
            Flat = ["desert-dune", "desert-crack"],
            Road = "road-slabs",
            Fliers = ["mountains-eagle"],
        },
        new("lagoon", 0x3fc1dc, 0x85e4ec)
        {
            Sights = ["lagoon-hut", "lagoon-volcano", "lagoon-pearl"],
            Large = ["lagoon-island", "lagoon-island", "lagoon-boat", "lagoon-boat-violet", "lagoon-raft"],
            Small = ["lagoon-dolphin", "lagoon-turtle", "lagoon-buoy", "lagoon-lily", "lagoon-lily", "lagoon-coral", "lagoon-duck"],
            Flat = ["lagoon-ripple", "lagoon-ripple", "lagoon-ripple", "lagoon-fish"],
            Road = "road-planks",
            Fliers = ["parrot", "harbour-gull"],
        },
        new("mountains", 0xaeb6d4, 0xc9d0e6)
        {
            Sights = ["mountains-peak", "mountains-chalet", "mountains-fall", "mountains-peak-grey", "mountains-hill"],
            Large = ["mountains-peak", "mountains-peak-grey", "mountains-pine", "mountains-pine", "mountains-rock", "mountains-hill"],
            Small = ["mountains-goat", "mountains-edelweiss", "mountains-cairn", "mountains-flag", "mountains-marmot", "mountains-rock", "mountains-edelweiss"],
            Flat = ["mountains-gravel", "mountains-grass"],
            Fliers = ["mountains-eagle"],
            Road = "road-stone",
            River = "river",
        },
        new("snow", 0xdfebf9, 0xffffff)
        {
            Sights = ["snow-igloo", "snow-castle", "snow-cabin", "snow-pond"],
            Large = ["snow-fir", "snow-fir", "snow-fir-blue", "snow-heap", "snow-crystal"],
            Small = ["snow-man", "snow-penguin", "snow-gift", "snow-gift-sky", "snow-sledge", "snow-lamp", "snow-heap", "snow-penguin"],
            Flat = ["snow-prints", "snow-glint"],
            Road = "road-snow",
            Fliers = ["dove"],
            River = "river-ice",
        },
        new("night", 0x33478f, 0x4c66b4)
        {
            Sights = ["night-observatory", "night-lantern-tree", "night-camp", "night-house", "night-pond"],
            Large = ["night-tree", "night-fir", "night-fir", "night-bush"],
            Small = ["night-lamp", "night-mushroom", "night-mushroom-rose", "night-owl", "night-lantern", "night-crystal", "night-bush"],
            Flat = ["night-tuft", "night-glow", "night-firefly"],
            Fliers = ["night-moth"],
            Road = "road-moon",
            Clouds = 0x8494dc,
        },
        new("blossom", 0xb4dd8a, 0xdcf2b4)
        {
            Sights = ["blossom-pagoda", "blossom-teahouse", "blossom-pond", "blossom-gate"],
            Large = ["blossom-cherry", "blossom-cherry", "blossom-cherry-rose", "blossom-maple", "blossom-bamboo"],
            Small = ["blossom-lantern", "blossom-bush", "blossom-panda", "blossom-stones", "blossom-crane", "blossom-parasol", "blossom-bush"],
            Flat = ["blossom-petals", "blossom-petals", "meadow-tuft"],
            Fliers = ["butterfly-rose", "dove"],
            River = "river",
            Bridge = "bridge-red",
        },
        new("harbour", 0x3c86d2, 0x61aaea)
        {
            Sights = ["harbour-lighthouse", "harbour-ship", "harbour-crane", "harbour-pier", "harbour-whale"],
            Large = ["harbour-cutter", "harbour-cutter-tanger", "harbour-sail", "harbour-tug", "harbour-rock"],
            Small = ["harbour-buoy", "harbour-barrel", "harbour-seal", "harbour-rock", "harbour-buoy"],
            Flat = ["harbour-wave"],
            Fliers = ["harbour-gull"],
            Road = "road-planks",
        },
        new("clouds", 0x8accf7, 0xc8ebff)
        {
            Sights = ["clouds-castle", "clouds-rainbow", "clouds-airship", "clouds-temple"],
            Large = ["clouds-heap", "clouds-heap", "clouds-heap-rose", "clouds-balloon", "clouds-balloon-violet", "clouds-balloon-lime"],
            Small = ["clouds-star", "clouds-kite", "clouds-bird", "clouds-plane", "clouds-tree", "clouds-moon"],
            Flat = ["clouds-wisp"],
            Fliers = ["clouds-swallow"],
            Road = "road-cloud",
        },
    ];
}
