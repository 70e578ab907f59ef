namespace Cubegrove.Game.Tests.Board;

public class PieceKindTests
{
    [Fact]
    public void Every_piece_type_has_an_entry_in_PieceKinds()
    {
        Assert.All(Enum.GetValues<EItemType>(), type => Assert.Equal(type, PieceKinds.Of(type).Type));
        Assert.Equal((59, 93), ((int)EItemType.cakeBox, (int)EItemType.key));      // level files contain the numbers
    }

    [Fact]
    public void Each_running_game_has_its_own_level_state()
    {
        using var game = TestGame.Start();
        GamePlay.mGameStatus.busyCount++;
        using (TestGame.Start()) Assert.Equal(0, GamePlay.mGameStatus.busyCount);
        Assert.Equal(1, GamePlay.mGameStatus.busyCount);

        GamePlay.mGameStatus.busyCount -= 2;                 // released once too often
        Assert.Equal(0, GamePlay.mGameStatus.busyCount);
    }

    [Theory]
    [InlineData(EItemType.cube, true, true, false, 10, 1)]
    [InlineData(EItemType.rocket, true, false, false, 100, 1)]
    [InlineData(EItemType.metalBox, false, true, false, 50, 1)]
    [InlineData(EItemType.can_group, false, true, true, 20, 2)]
    [InlineData(EItemType.key, false, false, false, 0, 1)]
    public void A_new_piece_has_the_properties_of_its_kind(EItemType type, bool falls, bool direct, bool side, int score, int size)
    {
        var piece = GameUtils.NewItemData(type);

        Assert.Equal((type, falls, direct, side, score, size),
            (piece.type, piece.canFall, piece.takesDirectHits, piece.takesSideHits, piece.score, piece.size));
        Assert.True(piece.activatable);
    }

    [Fact]
    public void A_piece_with_colour_slots_has_its_own_copy_of_the_colours()
    {
        var piece = GameUtils.NewItemData(EItemType.nuclear_device);
        piece.nuclearColors[0] = EColorType.none;
        piece.nuclearColors[7] = EColorType.autoMax;

        Assert.Equal((1, -1), (piece.FindColorSlot(EColorType.yellow), piece.FindColorSlot(EColorType.purple)));
        Assert.Equal(EColorType.yellow, GameUtils.NewItemData(EItemType.nuclear_device).nuclearColors[0]);

        using var game = TestGame.Start();
        var picked = Enumerable.Range(0, 200).Select(_ => piece.PickRandomColorSlot()).Distinct().Order();
        Assert.Equal([1, 2, 3, 4, 5, 6], picked);
        piece.nuclearColors.Clear();
        Assert.Equal(-1, piece.PickRandomColorSlot());
    }

    [Theory]
    [InlineData(EItemType.candy, 1, false, true, true)]      // a hit makes it stay in place
    [InlineData(EItemType.moneyBag, 2, true, true, true)]    // a hit lets it fall
    [InlineData(EItemType.cakeBox, 2, false, true, true)]
    [InlineData(EItemType.cakeBox, 1, true, true, true)]
    [InlineData(EItemType.coconut, 1, true, true, true)]
    [InlineData(EItemType.shelf, 1, false, false, false)]
    [InlineData(EItemType.bird, 1, true, false, false)]
    [InlineData(EItemType.gold_box, 6, false, true, true)]
    public void Some_kinds_change_their_properties_after_a_hit(EItemType type, int layersLeft, bool falls, bool direct, bool side)
    {
        var piece = GameUtils.NewItemData(type);
        if (PieceKinds.Of(type).TraitsAfterHit(layersLeft) is { } traits) piece.Apply(traits);

        Assert.Equal((falls, direct, side), (piece.canFall, piece.takesDirectHits, piece.takesSideHits));
    }

    [Theory]
    [InlineData(EItemType.balloon, EColorType.red, EItemType.balloon, EColorType.autoMax)]
    [InlineData(EItemType.balloon, EColorType.none, EItemType.balloon, EColorType.none)]
    [InlineData(EItemType.huoJian, EColorType.none, EItemType.huoJian, EColorType.autoMax)]
    [InlineData(EItemType.big_panda, EColorType.none, EItemType.small_panda, EColorType.none)]
    [InlineData(EItemType.cube, EColorType.blue, EItemType.cube, EColorType.blue)]
    public void GoalOf_returns_the_goal_that_a_piece_counts_for(EItemType type, EColorType colour, EItemType goal, EColorType goalColour) =>
        Assert.Equal((goal, goalColour), PieceKinds.Of(type).GoalOf(colour));

    [Theory]
    [InlineData("duck", EItemType.bear)]
    [InlineData("smallChicken", EItemType.cakeBox)]
    [InlineData("cube", EItemType.cube)]
    [InlineData("Cube", EItemType.autoMax)]
    [InlineData("10", EItemType.autoMax)]
    [InlineData("autoMax", EItemType.autoMax)]
    public void ParseItemType_finds_kinds_by_their_exact_name(string name, EItemType type)
    {
        using var game = TestGame.Start();
        game.Running.IsInsideEditor = true;

        Assert.Equal(type, GameUtils.ParseItemType(name));
        Assert.Equal(type == EItemType.autoMax ? [$"仅在编辑器上输出，物品类型异常：{name}"] : [], game.Lines);
    }

    [Fact]
    public void Unknown_names_are_parsed_as_the_default_of_their_type()
    {
        Assert.Equal((EColorType.red, EColorType.autoMax), (GameUtils.ParseColorType("red"), GameUtils.ParseColorType("")));
        Assert.Equal((EDir.left, EDir.none), (GameUtils.ParseDir("left"), GameUtils.ParseDir("west")));
        Assert.Equal((EOpenStatus.close, EOpenStatus.none), (GameUtils.ParseOpenStatus("close"), GameUtils.ParseOpenStatus("ajar")));
        Assert.Equal(
            (ERocketType.vertical, ERocketType.horizontal),
            (GameUtils.ParseRocketType("vertical"), GameUtils.ParseRocketType("randomDir")));
    }

    [Theory]
    [InlineData(EItemType.cube, EColorType.purple, "zvq_cube_purple")]
    [InlineData(EItemType.cube, EColorType.autoMax, "")]
    [InlineData(EItemType.balloon, EColorType.red, "zvq_target_Balloon")]
    [InlineData(EItemType.balloon, EColorType.autoMax, "zvq_target_qiqiu")]
    [InlineData(EItemType.metalBox, EColorType.autoMax, "zvq_metalBox_1")]
    [InlineData(EItemType.propBox, EColorType.none, "")]
    public void A_goal_shows_the_picture_of_its_item(EItemType type, EColorType colour, string name) =>
        Assert.Equal(name, GameUtils.GetTargetSpriteName(type, colour));

    [Theory]
    [InlineData(0, TeleportKind.none, "")]
    [InlineData(1, TeleportKind.tpIn, "tpIn_1")]
    [InlineData(18, TeleportKind.tpOut, "tpOut_9")]
    [InlineData(19, TeleportKind.tpIn, "")]
    [InlineData(30, TeleportKind.tpOut, "")]
    [InlineData(31, TeleportKind.none, "")]
    public void A_teleport_mark_is_an_entry_or_exit_with_a_number(byte mark, TeleportKind kind, string picture) =>
        Assert.Equal((kind, picture), (GameUtils.GetTeleportRole((TeleportMark)mark), GameUtils.GetTeleportSpriteName((TeleportMark)mark)));

    [Fact]
    public void FindTeleportExit_returns_the_first_cell_with_the_matching_exit()
    {
        List<LevelCellData> cells =
        [
            new(1, 2) { teleportMark = TeleportMark.in_2 },
            new(3, 4) { teleportMark = TeleportMark.out_2 },
            new(5, 6) { teleportMark = TeleportMark.out_2 },
        ];

        Assert.Equal(new(3, 4), GameUtils.FindTeleportExit(cells, TeleportMark.in_2));
        Assert.Equal(default, GameUtils.FindTeleportExit(cells, TeleportMark.out_1));
        Assert.Equal(default, GameUtils.FindTeleportExit(cells, TeleportMark.in_3));
    }

    [Theory]
    [InlineData(.3199f, 0)]
    [InlineData(.32f, 1)]
    [InlineData(.70f, 1)]
    [InlineData(.71f, 2)]
    [InlineData(.99f, 3)]
    [InlineData(1.5f, 3)]
    public void StarsFromRatio_returns_the_stars_for_a_score(float ratio, int stars) =>
        Assert.Equal(stars, GameUtils.StarsFromRatio(ratio));

    [Theory]
    [InlineData(EItemType.bear, EColorType.none, 1, 4, CollectKind.smallBear_5)]
    [InlineData(EItemType.bear, EColorType.none, 1, 5, CollectKind.none)]
    [InlineData(EItemType.bear, EColorType.none, 2, 9, CollectKind.bigBear)]
    [InlineData(EItemType.cube, EColorType.orange, 1, 0, CollectKind.element_Orange)]
    [InlineData(EItemType.cube, EColorType.autoMax, 1, 0, CollectKind.none)]
    [InlineData(EItemType.bowling, EColorType.none, 2, 0, CollectKind.bowling_NoColor)]
    [InlineData(EItemType.bowling, EColorType.orange, 2, 0, CollectKind.bowling_Orange)]
    [InlineData(EItemType.paint_box, EColorType.green, 2, 0, CollectKind.paintBox_Green)]
    [InlineData(EItemType.gold_box, EColorType.none, 2, 0, CollectKind.gold_box)]
    [InlineData(EItemType.box, EColorType.none, 1, 0, CollectKind.none)]
    public void GetCollectKind_returns_the_picture_of_a_collected_item(
        EItemType type, EColorType colour, int size, int variant, CollectKind kind) =>
        Assert.Equal(kind, ElementKindIndexMap.Instance.GetCollectKind(type, colour, size, variant));

    [Fact]
    public void NextColor_cycles_through_the_enabled_colours()
    {
        var filter = new ColorTypeFilter();
        Assert.Equal(EColorType.red, filter.NextColor(EColorType.red));

        filter.Allow(EColorType.red);
        filter.Allow(EColorType.green);
        filter.RebuildEnabled();
        Assert.Equal((EColorType.green, EColorType.red, EColorType.green),
            (filter.NextColor(EColorType.red), filter.NextColor(EColorType.green), filter.NextColor(EColorType.none)));

        filter.ClearFlags();
        filter.Allow(EColorType.red);
        filter.RebuildEnabled();
        Assert.Equal(EColorType.red, filter.NextColor(EColorType.red));
    }
}
