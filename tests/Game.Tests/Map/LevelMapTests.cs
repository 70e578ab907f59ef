using System.Numerics;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Tests.Map;

public sealed class LevelMapTests : IDisposable
{
    readonly MapGame game = new(level: 500);

    public void Dispose() => game.Dispose();

    /// <summary>Returns the node of a level, or null if its part of the map isn't near the view.</summary>
    LevelPoint? PointOf(int level) =>
        (from block in game.Screen.All<MapBlock>()
         where block is { Shown: true, Element: not null }
         select block.Find($"LvPoint-{level + LevelMap.ID_Offset - block.Element!.mStartIndex}") as LevelPoint)
         .FirstOrDefault(point => point != null);

    IEnumerable<int> BlocksShown => game.Screen.All<MapBlock>().Where(block => block.Shown).Select(block => block.Element!.Number).Order();

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1080, 2400)]
    [InlineData(960, 1280)]
    public void ScrollToLevel_places_the_level_at_seven_tenths_of_the_height(int width, int height)
    {
        game.Screen.Resize(width, height);
        var map = game.ShowMap();

        map.ScrollToLevel(1000);
        game.Game.Settle();

        var point = PointOf(1000)!.OnStage;
        Assert.Equal(.7f * height, point.Y * game.Screen.PixelsPerUnit, 1);
        Assert.True(Vector2.Distance(point, map.GetLevelPointScreenPos(1000)) < 1);
    }

    /// <summary>A wider window does not change the size of the stage.</summary>
    [Fact]
    public void The_map_is_clipped_after_the_window_has_become_wider_than_the_stage()
    {
        game.Screen.Resize(960, 1280);
        game.ShowMap();
        game.Screen.Resize(1920, 1280);
        game.Game.Step();

        Assert.NotNull(game.Screen.All<Scroll>().First().Through);
    }

    [Fact]
    public void Levels_are_numbered_through_all_map_blocks()
    {
        game.ShowMap().ScrollToLevel(62);
        game.Game.Settle();

        Assert.Equal(8, PointOf(62)!.Parent is MapBlock { Element: { } element } ? element.Number : -1);
        Assert.Equal("LvPoint-4", PointOf(62)!.Name);
    }

    /// <summary>Map blocks of the same shape share their nodes, which must move to the visible block after a jump.</summary>
    [Fact]
    public void After_a_jump_exactly_the_visible_map_blocks_are_loaded()
    {
        var map = game.ShowMap();
        foreach (var level in (int[])[0, 108, 3674, 2000, 1892, 1784, 5])
        {
            GamePlay.mGameStatus.mapTargetLevel = level;
            map.FocusLevel(animate: false);
            game.Game.Step();

            var shown = BlocksShown.ToArray();
            Assert.NotNull(PointOf(level));
            Assert.InRange(shown.Length, 2, 4);
            Assert.Equal(Enumerable.Range(shown[0], shown.Length), shown);
        }
    }

    [Fact]
    public void Dragging_scrolls_the_map()
    {
        game.ShowMap();
        var before = PointOf(500)!.OnStage.Y;

        game.Game.Drag(new(360, 600), new(360, 800));

        Assert.InRange(PointOf(500)!.OnStage.Y - before, 150, 260);
    }

    sealed class Offer : IHomeEntrySource
    {
        public HomeSign? Sign => new("ui/place", SecondsLeft: null);
        public bool IsOffer => true;
        public void OnTapped() { }
    }

    /// <summary>The home screen lies over the map. Its entries must not hide the button, however many offers there are.</summary>
    [Theory]
    [InlineData(470, 0)]
    [InlineData(530, 0)]
    [InlineData(470, 12)]
    [InlineData(530, 12)]
    public void A_button_scrolls_back_to_the_current_level(int from, int offers)
    {
        for (var i = 0; i < offers; i++) Managers.Add(new Offer());
        game.ShowHome();
        LevelMap.Instance!.ScrollToLevel(from);
        game.Game.Settle();

        game.Game.Tap(game.Screen.Visible<Button>().Single(static button => button.Image.StartsWith("map/homing")));
        game.Game.Settle();

        Assert.NotNull(PointOf(500));
        Assert.DoesNotContain(game.Screen.Visible<Button>(), static button => button.Image.StartsWith("map/homing"));
    }

    /// <summary>The entries of the home screen form columns at both sides, which would hide the pin.</summary>
    [Fact]
    public void The_players_pin_covers_neither_the_next_level_nor_the_sides_of_the_screen()
    {
        const float levelSize = 60, allowedPart = .25f, sides = 100;
        var map = game.ShowMap();
        var pin = game.Screen.All<MapAvatar>().Single().Visible<Picture>().Single(picture => picture.Image.StartsWith("portrait"));
        var covered = new List<string>();
        for (var level = 0; level < 108; level++)
        {
            game.Reach(level);
            map.PlaceAvatar();
            var apart = Vector2.Abs(pin.OnStage - map.GetLevelPointScreenPos(level + 1));
            var reach = (pin.Width + levelSize) / 2;
            if (MathF.Max(0, reach - apart.X) * MathF.Max(0, reach - apart.Y) > allowedPart * levelSize * levelSize)
                covered.Add($"Level {level + 2}: {apart}");
            if (MathF.Abs(pin.OnStage.X - MapShape.Width / 2) + pin.Width / 2 > MapShape.Width / 2 - sides)
                covered.Add($"Side at level {level + 1}: {pin.OnStage}");
        }
        TestHelpers.AssertNone(covered);
    }

    /// <summary>The pin floats on the upper left of level 8, but beside levels 9 and 14, and on the upper left of level 15 again.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(14)]
    [InlineData(15)]
    public void The_players_pin_never_jumps_on_its_way_to_the_next_level(int level)
    {
        const float fastest = 30, narrow = .2f;              // it may jump to the other side while it has almost no width
        game.Reach(level - 1);
        GamePlay.mGameStatus.mapShownLevel--;
        var map = game.ShowMap();
        var pin = game.Screen.All<MapAvatar>().Single();
        var portrait = pin.Visible<Picture>().Single(picture => picture.Image.StartsWith("portrait"));
        var (place, hasArrived) = (portrait.OnStage, false);
        map.WalkAvatar(() => hasArrived = true);
        while (!hasArrived)
        {
            game.Game.Step();
            Assert.True(pin.Scale.X < narrow || Vector2.Distance(place, portrait.OnStage) < fastest, $"From {place} to {portrait.OnStage}");
            place = portrait.OnStage;
        }
        game.Game.Settle();
        Assert.Equal(Vector2.One, pin.Scale);
    }

    [Fact]
    public void A_new_portrait_appears_on_the_map_at_once()
    {
        game.ShowMap();

        UserPortraitManager.Instance.SetPortraitId(7);

        Assert.Contains(game.Screen.All<MapAvatar>().Single().Visible<Picture>(), picture => picture.Image == "portrait/7");
    }

    /// <summary>The player has won the last level, so the pin has no level to stand on.</summary>
    [Fact]
    public void After_the_last_level_the_map_shows_a_sign()
    {
        game.Reach(ProgressManager.LevelCount);
        game.ShowMap();

        Assert.Equal(0, game.Screen.All<MapAvatar>().Single().Alpha);
        Assert.Contains(game.Screen.Visible<Text>(), text => text.Value == "Coming soon");
    }

    /// <param name="shown">Zero-based index of the level that the map showed last.</param>
    /// <param name="reached">Index of the level to which the map should animate the way.</param>
    /// <param name="look">Expected image of the level with index 6.</param>
    [Theory]
    [InlineData(5, 6, 6, "map/point-locked", false)]
    [InlineData(6, 6, 6, "map/point-current", false)]
    [InlineData(7, 7, 7, "map/point-done", true)]
    public void A_level_is_unlocked_after_the_map_has_animated_the_way_to_it(
        int shown, int reached, int current, string look, bool hasStars)
    {
        game.Reach(current);
        (GamePlay.mGameStatus.mapShownLevel, GamePlay.mGameStatus.mapTargetLevel) = (shown, reached);
        game.ShowMap();

        var point = PointOf(6)!;
        Assert.Equal(look, point.Visible<Button>().Single().Image);
        Assert.Equal(hasStars, point.Visible<Picture>().Any(picture => picture.Image.StartsWith("map/stars")));
    }

    [Fact]
    public void Tapping_a_locked_level_shakes_it()
    {
        game.ShowMap();
        var point = PointOf(501)!;
        game.Game.Tap(point.OnStage);
        game.Game.Step();

        Assert.NotEqual(0, point.Turn);
    }

    [Theory]
    [InlineData(0, "map/point-chest")]
    [InlineData(9, "map/point-done")]
    public void A_gold_level_shows_its_chest_until_it_is_claimed(int lastClaimed, string look)
    {
        game.Reach(12);
        PlayerDataManager.Instance.inventory.hasGetProgressPrize.Value = lastClaimed;
        game.ShowMap();

        Assert.Equal(look, PointOf(9)!.Visible<Button>().Single().Image);
    }

    [Fact]
    public void Opening_the_chest_of_the_current_level_uncovers_the_level_on_the_map()
    {
        using var other = new MapGame(level: 9, opener: nameof(GoldLevelSchedule));
        PlayerDataManager.Instance.inventory.hasGetProgressPrize.Value = 0;
        other.Screen.Add(new MapScene());
        other.Game.WaitFor("TreasureChestWindow");
        other.Game.Step(90);
        other.Game.Tap("Open");
        other.Game.Step(240);
        other.Game.Tap("Claim");
        other.Game.StepUntil(static () => !MainGroupWindow.Instance!.IgnoresInput);

        Assert.Contains(other.Screen.Visible<Button>(), static button => button.Image == "map/point-current");
    }

    [Fact]
    public void Every_map_region_has_all_its_pictures() =>
        TestHelpers.AssertNone(
            from region in MapRegion.All
            from drawing in (string[])
            [
                .. region.Scenes.SelectMany(scene => scene.Parts).Select(part => part.Drawing),
                .. region.Woods, .. region.Small, .. region.Flat, .. region.Fliers,
                region.View, $"{region.View}-wide",
                $"map/{region.Road}", $"map/{region.Road}-2", $"map/{region.Bridge}",
                $"map/{(region.River == "" ? "river" : region.River)}",
            ]
            where !game.Game.Running.Assets.Pictures.Has(drawing)
            select $"{region.Name}: {drawing}");

    /// <summary>Woods may continue beyond the edge of the map, but single figures and buildings must be complete.</summary>
    [Fact]
    public void Figures_and_buildings_on_the_map_are_not_cut_off()
    {
        const float movement = 20;                           // distance by which animated figures move
        var map = game.ShowMap();
        var cut = new SortedSet<string>();
        for (var level = 0; level < 650; level += 10)
        {
            GamePlay.mGameStatus.mapTargetLevel = level;
            map.FocusLevel(animate: false);
            game.Game.Step();
            cut.UnionWith(
                from block in game.Screen.All<MapBlock>()
                where block.Shown
                from thing in block.All<Sprite>()
                let region = block.Element!.Region
                let figures = region.Scenes.SelectMany(scene => scene.Parts).Select(part => part.Drawing).Concat(region.Small)
                where figures.Except(region.Woods).Contains(thing.Image)
                let half = game.Game.Running.Assets.Picture(thing.Image).Source.Width / PictureTable.PixelsPerUnit / 2 * thing.Scale.Y
                where MathF.Abs(thing.Position.X) + half > MapShape.Width / 2 + movement
                select $"Block {block.Element!.Number}: {thing.Image} at {thing.Position}");
        }
        TestHelpers.AssertNone(cut);
    }

    [Fact]
    public void Frames_of_a_resting_or_scrolling_map_allocate_nothing()
    {
        var scroll = game.ShowMap().Visible<Scroll>().Single();
        var list = new DrawList(game.Game.Running.Assets.Letters);
        void Frame()
        {
            scroll.Offset += .1f;
            game.Game.Step();
            game.Screen.FillDrawList(list);
        }
        for (var i = 0; i < 600; i++) Frame();               // until every moving figure has appeared once

        Assert.Equal(0, TestGame.Allocated(Frame));
    }
}
