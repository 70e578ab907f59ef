using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Landscapes for the maps of events with levels of their own. The sample scene "CopyLand" shows all pictures of each.</summary>
static class CopyMapRegions
{
    public static readonly MapRegion
        Garden = new("garden", 0x86cc55, 0xbdea80)
        {
            Groups =
            [
                "heart, pot -104 -8, pot-lemon 104 -8, tulips-violet 2 -64",
                "fountain, rose -106 -16, rose-amber 108 -14, can 60 -46",
                "gazebo, tulips -62 -44, tulips-ruby 30 -50, rose-violet 122 -18 .9",
                "picnic, can 108 4, tulips-lemon -96 -30 .9",
                "arch, bench 122 -18, rose -88 -22 .9, tulips 20 -34 .9",
                "bench, pot -86 -4, rose-amber 92 -10, /orchard-bunny 12 -44 .8",
            ],
            Woods = ["blossom-cherry-rose", "meadow-tree", "blossom-cherry", "orchard-cherry", "garden-rose"],
            Small =
            [
                "garden-tulips", "garden-tulips-ruby", "garden-tulips-lemon", "garden-tulips-violet",
                "meadow-marguerite", "garden-rose-violet",
            ],
            Flat = ["blossom-petals", "meadow-tuft", "blossom-petals"],
            Fliers = ["butterfly", "butterfly-rose", "orchard-bee"],
        },
        Nutwood = new("nutwood", 0xc6bf58, 0xe4dd8c)
        {
            Groups =
            [
                "nut-tree, basket 104 -14, nuts -96 -22",
                "/woods-treehouse, heap 108 -20, acorn -84 -26, acorn -58 -44 .8",
                "/woods-deer, /woods-log 92 -18, nuts 20 -50 .9, heap -92 -26 .9",
                "/woods-toadstool, /woods-hedgehog -94 -24, heap 104 -30, acorn 44 -56",
                "/woods-stump, nuts 2 28 .8, basket 92 -12, /woods-mushroom-amber -76 -26",
            ],
            Woods = ["nutwood-tree", "nutwood-tree-amber", "nutwood-tree-ruby", "woods-fir", "nutwood-nut-tree"],
            Small = ["nutwood-acorn", "nutwood-nuts", "woods-mushroom", "nutwood-bush", "nutwood-heap"],
            Flat = ["nutwood-leaves", "woods-leaf", "nutwood-leaves"],
            Fliers = ["butterfly", "dove"],
            Road = "road-earth",
        },
        Seaside = new("seaside", 0xf6da9a, 0xffefc4)
        {
            Groups =
            [
                "ice, chair -116 -24, melon 88 -28",
                "bar, drink -96 -24, flamingo 116 -18 .9, /beach-ball 52 -50 .9",
                "van, chair-amber 20 -58, /beach-board 120 -10 .9, drink -70 -46",
                "pool, flamingo 106 14 .9, /beach-bucket -104 6, melon 40 -58",
                "net, /beach-ball 30 -40, /beach-crab -52 -44",
                "chair, /beach-parasol 74 8, chair-amber 148 -16 .9, drink -62 -24",
            ],
            Woods = ["beach-palm", "beach-palm", "seaside-hibiscus", "beach-palm", "beach-rock"],
            Small = ["beach-starfish", "beach-shell", "seaside-hibiscus", "seaside-hibiscus-amber", "seaside-melon"],
            Flat = ["beach-ripple", "beach-ripple", "beach-pebbles"],
            Fliers = ["harbour-gull", "parrot"],
            Road = "road-planks",
        },
        Fireworks = new("fireworks", 0x35479a, 0x5468c0)
        {
            Groups =
            [
                "stage, drum -126 -20 .9, lights 134 -6, hat 20 -44 .9",
                "popcorn, balloons -82 -4, star 74 -18, hat 64 -40 .9",
                "flags, rockets 0 -40, drum 70 -38 .9",
                "grill, table 118 -6, balloons -74 -8, star 30 -52",
                "rockets, lights -88 0, popcorn 112 -8 .9",
                "table, balloons 94 -2, lights -96 4, drum 14 -50 .85",
            ],
            Woods = ["night-tree", "night-fir", "night-lantern-tree", "night-bush", "night-tree"],
            Small = ["fireworks-star", "night-bush", "fireworks-balloons", "fireworks-hat"],
            Flat = ["fireworks-confetti", "night-tuft", "night-glow", "fireworks-confetti"],
            Fliers = ["night-moth"],
            Road = "road-moon",
            Clouds = 0x8494dc,
        };
}
