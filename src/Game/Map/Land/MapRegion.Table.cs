namespace Cubegrove.Game.Map;

partial record MapRegion
{
    /// <summary>All regions, in their order on the map. The first one follows again after the last one.</summary>
    public static readonly MapRegion[] All =
    [
        new("meadow", 0x74c845, 0xa9e356)
        {
            Groups =
            [
                "house, apples -84 30, fence 98 -16, tulip 56 -40, marguerite 76 -48 .8, tulip -58 -34 .8",
                "mill, field 132 -30, sheep -88 -34, sheep -54 -52 .85",
                "barn, hay 92 -12, hay 118 -30 .8, sheep -92 -30, fence 20 -50",
                "fence -56 40, fence 56 40, sheep -44 0, sheep 14 -14 .9, sheep 62 6 .8, hay -96 10 .9",
                "house-violet, tree 92 24, fence -100 -14, daisy -70 -44, daisy -48 -50 .8",
                "field, field 16 -66, house-sky 136 -20 .9, hay 118 -60 .8",
            ],
            Woods = ["meadow-tree", "meadow-tree", "meadow-apples", "meadow-tree", "meadow-bush"],
            Small = ["meadow-daisy", "meadow-marguerite", "meadow-tulip", "meadow-bush"],
            Flat = ["meadow-tuft"],
            Fliers = ["butterfly", "butterfly-rose", "dove"],
            River = "river",
        },
        new("woods", 0x4f9f58, 0x74bb62)
        {
            Groups =
            [
                "treehouse, mushroom 74 -18, stump 104 -36, fern -74 -14, fern -50 -36 .8",
                "toadstool, toadstool 104 -24 .55, mushroom-amber -88 -22, hedgehog -34 -52, fern 60 -48",
                "deer, log 84 -20, stump -80 -14, mushroom-amber -56 -42 .8, fern 32 -48",
                "log -54, log 60 -4, stump 2 -34, hedgehog 78 -50, mushroom -96 -36",
            ],
            Woods = ["woods-fir", "woods-fir-light", "woods-fir", "woods-oak"],
            Small = ["woods-mushroom", "woods-fern", "woods-mushroom-amber"],
            Flat = ["meadow-tuft", "woods-leaf", "woods-leaf"],
            Road = "road-earth",
            Fliers = ["butterfly-sky", "butterfly"],
            River = "river",
        },
        new("beach", 0xf6da9a, 0xffefc4)
        {
            Groups =
            [
                "castle, bucket 88 -22, ball -88 -34, starfish 34 -50",
                "hut, hut-rose 88 -10, parasol -104 -24, ball 44 -58, shell -40 -54",
                "tower, board 66 -4, board 92 -14 .9, parasol-amber -92 -22, bucket -40 -54",
                "parasol, parasol-amber 112 -26 .9, crab 44 -62, ball -70 -44 .9",
                "palm, palm 62 -18 .8, rock 26 -34, crab -58 -40, shell 74 -54",
            ],
            Woods = ["beach-palm", "beach-palm", "beach-rock", "beach-palm"],
            Small = ["beach-starfish", "beach-shell", "beach-rock"],
            Flat = ["beach-ripple", "beach-ripple", "beach-pebbles"],
            Road = "road-planks",
            Fliers = ["harbour-gull"],
        },
        new("orchard", 0x9ccd45, 0xcbe872)
        {
            Groups =
            [
                "greenhouse, pumpkin 98 -20, pumpkin 126 -38 .75, barrow -104 -26",
                "stall, basket 88 -14, basket-lemon 66 -48 .9, barrow -94 -22, bunny 6 -58",
                "orange, ladder 60 -8 .9, basket 8 -34, basket-lemon -44 -28 .9",
                "hives, sunflower 76 14, sunflower 100 -10 .85, sunflower -78 10, bunny 10 -48",
                "pumpkin -60 20, pumpkin 0 24 .9, pumpkin 58 18, pumpkin -30 -16, pumpkin 30 -18 .85, bunny 96 -8, sunflower -104 14",
                "cherry, cherry 90 -6 .85, ladder -56 -10 .9, basket 44 -44",
            ],
            Woods = ["orchard-orange", "orchard-lemon", "orchard-cherry", "orchard-plum"],
            Small = ["orchard-sunflower"],
            Flat = ["meadow-tuft", "orchard-windfall"],
            Fliers = ["orchard-bee", "butterfly", "orchard-bee"],
            River = "river",
        },
        new("desert", 0xefb566, 0xfbd594)
        {
            Groups =
            [
                "pyramid, pyramid 116 -24 .6, camel -90 -50, camel -40 -62 .85",
                "oasis, tent -124 10 .7, camel 78 -56, pot -88 -48",
                "tent, tent 112 -14 .8, pot -74 -34, pot -54 -46 .8, camel 56 -64",
                "temple, arch 128 8 .7, pot -92 -24, lizard 34 -52",
                "arch, rocks 96 -18, cactus-round -80 -26, lizard 20 -44",
            ],
            Woods = ["desert-cactus", "desert-cactus-round", "desert-cactus", "desert-rocks"],
            Small = ["desert-cactus-round", "desert-rocks", "desert-weed"],
            Flat = ["desert-dune", "desert-crack"],
            Road = "road-slabs",
            Fliers = ["mountains-eagle"],
            Density = .8f,
        },
        new("lagoon", 0x3fc1dc, 0x85e4ec)
        {
            Groups =
            [
                "hut, boat 116 -26 .9, turtle -84 -44",
                "volcano, island 132 -28 .7, dolphin -92 -54",
                "pearl, coral 78 -14, coral -74 -10 .85, turtle 30 -62",
                "island, boat-violet -116 -22, lily 44 -64, lily 84 -50 .8, duck 104 -78",
                "raft, buoy 84 -8, dolphin -78 -30, dolphin -36 -54 .8",
            ],
            Woods = ["lagoon-island", "lagoon-coral"],
            Small = ["lagoon-lily", "lagoon-coral"],
            Flat = ["lagoon-ripple", "lagoon-ripple", "lagoon-ripple", "lagoon-fish"],
            Road = "road-planks",
            Fliers = ["parrot", "harbour-gull"],
            Density = .9f,
        },
        new("mountains", 0xaeb6d4, 0xc9d0e6)
        {
            Groups =
            [
                "chalet, pine 90 16, pine 116 -8 .8, goat -84 -34, edelweiss 46 -50",
                "peak, peak-grey 104 -22 .75, marmot -74 -40, cairn 30 -56",
                "fall, pine 92 -4, pine -90 2 .85, marmot 30 -52, edelweiss -50 -50",
                "hill, flag -84 -4, cairn 92 -16, goat 44 -52, goat -40 -58 .8",
                "peak-grey, peak -110 -16 .7, pine 92 -20 .9, edelweiss 20 -50",
            ],
            Woods = ["mountains-pine", "mountains-pine", "mountains-peak-grey", "mountains-pine"],
            Small = ["mountains-edelweiss", "mountains-rock"],
            Flat = ["mountains-gravel", "mountains-grass"],
            Fliers = ["mountains-eagle"],
            Road = "road-stone",
            River = "river",
            Density = .55f,
        },
        new("snow", 0xdfebf9, 0xffffff)
        {
            Groups =
            [
                "igloo, penguin 92 -18, penguin 116 -36 .85, man -100 -22",
                "cabin, fir 100 18, man -94 -24, lamp 74 -36, sledge -20 -58",
                "castle, crystal 108 -18, crystal -106 -10 .8, penguin 30 -60",
                "pond, penguin -14 -2, penguin 32 10 .85, lamp -112 20, sledge 100 -52",
                "fir, gift 44 -26, gift-sky -42 -28, gift 2 -44 .8, lamp 90 -10",
            ],
            Woods = ["snow-fir", "snow-fir", "snow-fir-blue"],
            Small = ["snow-heap", "snow-crystal"],
            Flat = ["snow-prints", "snow-glint"],
            Road = "road-snow",
            Fliers = ["dove"],
            River = "river-ice",
        },
        new("night", 0x33478f, 0x4c66b4)
        {
            Groups =
            [
                "observatory, lamp 92 -16, fir -94 8, mushroom 48 -54, mushroom-rose -50 -52 .8",
                "lantern-tree, lantern 78 -26, lantern -76 -24, owl 20 -58",
                "camp, fir -108 22, lamp 98 -20, owl -50 -54",
                "house, lamp 86 -14, bush -88 -14, mushroom-rose 34 -54",
                "pond, crystal 104 -18, crystal -98 -12 .8, mushroom 50 -54",
            ],
            Woods = ["night-tree", "night-fir", "night-fir", "night-bush"],
            Small = ["night-mushroom", "night-mushroom-rose", "night-bush"],
            Flat = ["night-tuft", "night-glow", "night-firefly"],
            Fliers = ["night-moth"],
            Road = "road-moon",
            Clouds = 0x8494dc,
        },
        new("blossom", 0xb4dd8a, 0xdcf2b4)
        {
            Groups =
            [
                "pagoda, lantern 92 -20, cherry -104 8, bush 50 -52",
                "teahouse, parasol 96 -22, panda -92 -34, stones 24 -56",
                "pond, crane 34 -8, stones -98 -32, bamboo 108 14",
                "gate, lantern -84 -16, lantern 84 -16, stones 0 -36",
                "bamboo, bamboo 58 -12 .9, panda 8 -44, panda 64 -54 .8, stones -64 -30",
            ],
            Woods = ["blossom-cherry", "blossom-cherry-rose", "blossom-cherry", "blossom-maple"],
            Small = ["blossom-bush", "blossom-stones"],
            Flat = ["blossom-petals", "blossom-petals", "meadow-tuft"],
            Fliers = ["butterfly-rose", "dove"],
            River = "river",
            Bridge = "bridge-red",
        },
        new("harbour", 0x3c86d2, 0x61aaea)
        {
            Groups =
            [
                "lighthouse, seal 104 -34, rock -104 -22, rock 70 -68 .7",
                "pier, tug 40 -86, barrel -94 -48",
                "ship, buoy 124 -22, cutter -110 -66 .8",
                "crane, cutter 118 -46, barrel -86 -34, buoy -104 10",
                "whale, buoy 116 12, sail -112 -30 .8",
                "rock, rock 56 -14 .8, seal 10 -44, seal 78 -52 .85",
            ],
            Woods = ["harbour-sail", "harbour-cutter-tanger", "harbour-rock"],
            Small = ["harbour-buoy", "harbour-rock"],
            Flat = ["harbour-wave"],
            Fliers = ["harbour-gull"],
            Road = "road-planks",
            Density = 1.1f,
        },
        new("clouds", 0x8accf7, 0xc8ebff)
        {
            Groups =
            [
                "castle, star 100 44, star -104 14 .8, bird 84 -40",
                "rainbow, balloon 110 -10 .8, star -96 -34 .8",
                "airship, kite 124 -44, plane -84 -60",
                "temple, tree 100 -20, tree -98 -14 .8, star 30 -60",
                "balloon, balloon-violet 92 30 .8, balloon-lime -86 40 .65, bird 40 -40",
                "moon, star 70 30 .8, star -70 16 .9, star 44 -34 .7",
            ],
            Woods = ["clouds-heap", "clouds-heap-rose", "clouds-heap"],
            Small = ["clouds-star"],
            Flat = ["clouds-wisp"],
            Fliers = ["clouds-swallow"],
            Road = "road-cloud",
            Density = .75f,
        },
    ];
}
