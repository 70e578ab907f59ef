using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Tutorials;

public class UnlockTests
{
    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    /// <summary>Opens the map. Returns the window of a new booster, or null if none has opened.</summary>
    static GamePropGuideWindow? Visit(MapGame game)
    {
        game.Screen.Clear();
        game.Screen.Add(new MapScene());
        game.Game.Step();
        game.Game.StepUntil(static () =>
            PanelHelper.GetPanel<GamePropGuideWindow>() is { Shown: true } || MainGroupWindow.Instance is { IgnoresInput: false });
        return PanelHelper.GetPanel<GamePropGuideWindow>();
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(5, 5)]                                       // a player with more boosters keeps them
    public void A_new_booster_is_given_once(int before, int after)
    {
        using var game = new MapGame(level: 11, opener: nameof(GamePropGuideManager));
        Inventory.SetGameProp2(before);
        game.Game.Tap(Visit(game)!.Visible<TextButton>().Single());
        Assert.Equal(
            (after, 1),
            (Inventory.crossRocketNum.Value, game.Game.Running.Store.Get("_Key_CrossRoocket_GamePropGuideManager", 0)));

        // three boosters fly to the play button, the last one arrives after 1.5 seconds
        game.Game.Step(60);
        Assert.True(MainGroupWindow.Instance!.IgnoresInput);
        game.Game.StepUntil(static () => !MainGroupWindow.Instance!.IgnoresInput);
        Assert.Null(Visit(game));
    }

    [Theory]
    [InlineData(11, false)]
    [InlineData(12, true)]
    [InlineData(9, true)]
    public void In_the_second_test_group_some_boosters_are_unlocked_later(int level, bool isNew)
    {
        using var game = new MapGame(level, opener: nameof(GamePropGuideManager));
        GameConfigTypeManager.Instance.SetConfigType(2);
        Assert.Equal(isNew, Visit(game) != null);
    }
}
