namespace Cubegrove.Game.Tests.Board;

public class LevelFileTests
{
    static LevelData Square(int width = 8) => new()
    {
        cells = [.. from x in Enumerable.Range(46, width) from y in Enumerable.Range(78, width) select new LevelCellData(x, y)],
        goalsText = "cube,red,20,\nbox,none,3,\n",
        dropText = "cube,red,1,10,\ncube,blue,1,10,\ncube,green,1,10,\n",
        moves = 20,
        score3 = 900,
    };

    [Fact]
    public void A_written_level_has_the_expected_bytes_and_is_read_back()
    {
        var bytes = LevelFile.Write(Square());
        byte[] firstFields = [0, 0, 64, 0, 0, 0, 46, 0, 0, 0, 78, 0, 0, 0, 1];

        Assert.Equal(2927, bytes.Length);
        Assert.Equal(firstFields, bytes[..firstFields.Length].Select(one => (byte)(one - LevelFile.Shift)));

        var level = LevelFile.Read(bytes);
        LevelCheck.EnsurePlayable(level);
        Assert.Equal((64, 20, 900), (level.cells.Count, level.moves, level.score3));
        Assert.Equal([(EItemType.cube, EColorType.red, 20), (EItemType.box, EColorType.none, 3)],
            LevelLines.ParseGoals(level.goalsText).Select(goal => (goal.itemType, goal.color, goal.required)));
        var drops = LevelLines.ParseDrops(level.dropText);
        Assert.Equal(30, LevelLines.Accumulate(drops));
        Assert.Equal([10, 20, 30], drops.Select(drop => drop.weight));
    }

    [Fact]
    public void Every_field_of_a_level_is_written_and_read_back()
    {
        var cell = new LevelCellData(50, 120)
        {
            visible = 0, bubble = 1, cage = 2, chains = 5, grass = 6, chainNet = 8,
            itemType = EItemType.big_rocket, color = EColorType.blue, layers = 9, size = 3, direction = EDir.left,
            openState = EOpenStatus.close, counter = 7, rocketType = ERocketType.vertical, teleportMark = TeleportMark.in_4,
        };
        var curtains = new SubGoalGroupRecord
        {
            x = 46, y = 79, width = 3, height = 2,
            goals = { new() { itemType = EItemType.jelly, color = EColorType.red, required = 4 } },
        };
        var level = Square();
        (level.label, level.score1, level.score2, level.warmUpMoves, level.reserved) = ("Ü", 1, 2, 4, 5);
        level.cells.Add(cell);
        level.curtains.Add(curtains);

        var read = LevelFile.Read(LevelFile.Write(level));

        Assert.Equivalent(level, read, strict: true);
    }

    [Fact]
    public void Obsolete_pieces_and_empty_goals_are_converted_when_a_level_is_read()
    {
        var level = Square();
        foreach (var (cell, type) in level.cells.Zip([EItemType.smallChicken, EItemType.paint_box, EItemType.metalBox]))
            (cell.itemType, cell.layers) = (type, 3);
        level.goalsText = "bubble,none,0,\ncube,red,0,\n\nnone,none,5,\nduck,none,1,\n";

        var read = LevelFile.Read(LevelFile.Write(level));

        Assert.Equal([(59, 3), (41, 5), (18, 1)], read.cells.Take(3).Select(cell => ((int)cell.itemType, (int)cell.layers)));
        Assert.Equal([EItemType.bubble, EItemType.bear], LevelLines.ParseGoals(read.goalsText).Select(goal => goal.itemType));
        Assert.Empty(LevelLines.ParseDrops("cube,red,1,0,\ncube,blue,1,-3,\n"));
    }

    [Theory]
    [InlineData("cube,red,20", "")]
    [InlineData("cube,red", "field is missing")]
    [InlineData("cube,red,many,", "no number")]
    [InlineData("cube,red,99999999999,", "no number")]
    [InlineData("", "no goal")]
    [InlineData("cube,red,0,", "no goal")]
    [InlineData("cubes,red,3,", "unknown kind")]
    public void A_level_with_an_invalid_goal_is_refused(string goals, string reason)
    {
        var level = Square();
        level.goalsText = goals;

        Assert.Contains(reason, Record.Exception(() => LevelCheck.EnsurePlayable(level))?.Message ?? "");
        Assert.Equal(reason != "", Record.Exception(() => LevelCheck.EnsurePlayable(level)) is LevelException);
    }

    public static TheoryData<string, Action<LevelData>> Faults => new()
    {
        { "no visible cell", level => level.cells.ForEach(cell => cell.visible = 0) },
        { "no moves", level => level.moves = 0 },
        { "outside the grid", level => level.cells[0].x = -1 },
        { "outside the grid", level => level.cells[0].y = 100 },
        { $"piece number {(int)EItemType.autoMax}", level => level.cells[0].itemType = EItemType.autoMax },
        { "field is missing", level => level.dropText = "cube,red,1" },
        { "no number", level => level.dropText = "cube,red,256,10," },
        { "too large", level => level.dropText = "cube,red,1,2000000000,\ncube,blue,1,2000000000," },
        { "without a colour", level => level.dropText = "cube,pink,1,10," },
        { "no room for the whole soda at (53, 80)", level => Put(level, 53, 80, EItemType.soda, size: 2) },
        { "needs a direction and a colour", level => Put(level, 50, 80, EItemType.big_rocket).direction = EDir.none },
        { "no room for the whole big_rocket", level => Put(level, 53, 80, EItemType.big_rocket).direction = EDir.right },
        { "Two pieces stand on one cell at (51, 81)", level =>
            {
                Put(level, 50, 80, EItemType.soda, size: 2);
                Put(level, 51, 81, EItemType.cube);
            } },
        { "no cell is at (54, 78)", level => level.curtains.Add(new() { x = 53, y = 78, width = 2 }) },
        { "impossible size", level => level.curtains.Add(new() { x = 53, y = 78, width = 0 }) },
        { "impossible size", level => level.curtains.Add(new() { x = 53, y = 78, width = int.MaxValue }) },
        { "too large to drop in", level => level.dropText += "big_rocket,red,1,10,\n" },
        { "too large to drop in", level => level.dropText += "soda,none,1,10,\n" },
        { "The soda doesn't fit onto the board at (46, 86)", level => AddReserve(level, 46, 86, EItemType.soda, size: 2) },
        { "The soda doesn't fit onto the board at (46, 77)", level => AddReserve(level, 46, 77, EItemType.soda, size: 2) },
        { "The soda doesn't fit onto the board at (53, 76)", level => AddReserve(level, 53, 76, EItemType.soda, size: 2) },
        { "The cube doesn't fit onto the board at (47, 77)", level =>
            {
                AddReserve(level, 46, 76, EItemType.soda, size: 2);
                AddReserve(level, 47, 77, EItemType.cube);
            } },
        { "The cube doesn't fit onto the board at (46, 75)", level =>
            {
                level.cells.RemoveAll(cell => (cell.x, cell.y) == (46, 79));
                AddReserve(level, 46, 75, EItemType.cube);
            } },
        { "board with teleports", level =>
            {
                Mark(level, 46, 84, TeleportMark.in_1);
                Mark(level, 48, 80, TeleportMark.out_1);
                AddReserve(level, 46, 77, EItemType.none);
            } },
        { "no exit", level => Mark(level, 46, 80, TeleportMark.in_3) },
        // the entry is below its own exit
        { "endless", level => { Mark(level, 46, 84, TeleportMark.out_1); Mark(level, 46, 80, TeleportMark.in_1); } },
        { "endless", level =>
            {
                Mark(level, 46, 84, TeleportMark.out_1); Mark(level, 46, 80, TeleportMark.in_2);
                Mark(level, 48, 84, TeleportMark.out_2); Mark(level, 48, 80, TeleportMark.in_1);
            } },
    };

    static LevelCellData Put(LevelData level, int x, int y, EItemType type, byte size = 1)
    {
        var cell = level.cells.Single(cell => (cell.x, cell.y) == (x, y));
        (cell.itemType, cell.size) = (type, size);
        return cell;
    }

    static void AddReserve(LevelData level, int x, int y, EItemType type, byte size = 1) =>
        level.cells.Add(new(x, y) { visible = 0, itemType = type, size = size });

    static void Mark(LevelData level, int x, int y, TeleportMark mark) =>
        level.cells.Single(cell => (cell.x, cell.y) == (x, y)).teleportMark = mark;

    [Theory, MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void An_invalid_level_is_refused_with_its_reason(string reason, Action<LevelData> spoil)
    {
        var level = Square();
        spoil(level);

        Assert.Contains(reason, Assert.Throws<LevelException>(() => LevelCheck.EnsurePlayable(level)).Message);
    }

    [Fact]
    public void Unusual_but_valid_levels_are_accepted()
    {
        var level = Square();
        Put(level, 53, 80, EItemType.ice_breaker_left).layers = 3;                      // its track ends at the edge of the board
        AddReserve(level, 46, 299, EItemType.cube);
        Mark(level, 46, 80, TeleportMark.in_15);
        Mark(level, 48, 84, TeleportMark.out_15);
        Mark(level, 50, 84, (TeleportMark)31);               // not a teleport
        level.moves = 0;

        LevelCheck.EnsurePlayable(level, timed: true);
    }

    [Fact]
    public void A_damaged_level_file_is_refused_without_large_allocations()
    {
        var level = Square();
        Mark(level, 46, 84, TeleportMark.out_1);
        Mark(level, 48, 80, TeleportMark.in_1);
        level.curtains.Add(new() { x = 46, y = 79, width = 3, height = 2, goals = { new() { itemType = EItemType.jelly, required = 4 } } });
        var whole = LevelFile.Write(level);

        Assert.Throws<LevelException>(() => LevelFile.Read(whole[..100]));
        for (var length = 0; length < whole.Length; length++) Assert.IsType<LevelException>(FindProblem(whole[..length]));

        var dice = new Dice(1);
        var refused = 0;
        for (var i = 0; i < 3000; i++)
        {
            var damaged = whole.ToArray();
            for (var hits = 1 + dice.Below(4); hits > 0; hits--) damaged[dice.Below(damaged.Length)] = (byte)dice.Below(256);
            var before = GC.GetAllocatedBytesForCurrentThread();
            var problem = FindProblem(damaged);
            Assert.True(problem is null or LevelException, problem?.ToString());
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
            if (problem != null) refused++;
        }
        Assert.InRange(refused, 1000, 2999);
    }

    static Exception? FindProblem(byte[] file) => Record.Exception(() => LevelCheck.EnsurePlayable(LevelFile.Read(file)));
}
