namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class QuitTests : DisplayTests
{
    readonly List<string> notified = [];

    void Tap(string answer)
    {
        var caption = LocalizationManager.Instance.GetText(answer)!.text;
        var buttons = PanelHelper.GetPanel<QuitConfirmWindow>()!.Visible<TextButton>();
        game.Tap(buttons.Single(button => button.Caption.Value == caption));
    }

    /// <summary>Managers that react to a lost level, in the order in which they are called.</summary>
    static readonly string[] LossListeners =
    [
        "PushLevelManager", "FeatureAndStrategyManager", "SeriesPushLvManager", "SeriesPushLvNewYear2023Manager",
        "ThanksgivingSeriesManager", "LuckDrawManager",
        "DeepSeaManager", "CubePartyManager", "SpaceMissionManager", "LavaActivityManager", "WinningStreakDataManager",
    ];

    [Theory]
    [InlineData(0, 20, 4)]
    [InlineData(1, 20, 5)]
    [InlineData(0, 3, 4)]
    public void Quitting_a_level_notifies_all_managers_in_order_and_costs_a_life_unless_lives_are_unlimited(
        float hoursOfUnlimitedLives, int level, int lives)
    {
        // added in an order that differs from the expected one
        var events = GetType().GetNestedTypes(System.Reflection.BindingFlags.NonPublic)
            .Where(static type => type.IsSubclassOf(typeof(Event)));
        foreach (var type in events.OrderBy(static type => type.Name))
            Managers.Add(Activator.CreateInstance(type, notified)!);
        GamePlay.mLevelInfo = ProgressManager.Instance.levels[level];
        PlayerDataManager.Instance.AddInfiniteLifeHours(hoursOfUnlimitedLives);
        PlayerDataManager.Instance.mLiveRestoreTime.Value = DateTime.MinValue;
        PlayerDataManager.Instance.SetPlayerInLevel(true);

        QuitConfirmWindow.Ask();
        game.Step(Second);
        var texts = PanelHelper.GetPanel<QuitConfirmWindow>()!.Visible<Text>().Select(static text => text.Value.Replace('\u00a0', ' '));
        Assert.Contains(lives == 4 ? "If you stop now, you lose a life." : "Your lives are unlimited now, so you lose none.", texts);
        Tap("Quit");
        // FeatureAndStrategyManager ignores levels that are played again
        var isReplayed = level < ProgressManager.Instance.currentLevelIndex;
        Assert.Equal(LossListeners.Where(name => !isReplayed || name != "FeatureAndStrategyManager"), notified);
        Assert.Equal((lives, false), (Inventory.live.Value, game.Running.Store.Get("zvq_KeyPlayerIsInGame", true)));
        Assert.Equal(lives == 4, Clock.Now - PlayerDataManager.Instance.mLiveRestoreTime < TimeSpan.FromSeconds(1));

        game.Step(Second);
        Assert.Equal(["GameWindow", "ReplayWindow"], game.Windows);
    }

    [Fact]
    public void A_player_who_would_lose_two_things_is_asked_twice()
    {
        Managers.Add(new Stakes());
        QuitConfirmWindow.Ask();
        game.Step(Second);
        for (var click = 0; click < 2; click++) Tap("Quit");                     // a double click doesn't answer both questions
        game.Step(2 * Second);
        Assert.Equal((5, true), (Inventory.live.Value, PanelHelper.GetPanel<QuitConfirmWindow>()!.Shown));

        Tap("Quit");
        Assert.Equal(4, Inventory.live.Value);
    }

    [Fact]
    public void A_level_quit_after_the_last_move_does_not_end_again_when_the_board_comes_to_rest()
    {
        game.Board.AddBusy();
        game.Status.movesUsed = game.Status.movesLimit;
        QuitConfirmWindow.Ask();
        game.Step(Second);
        Tap("Quit");

        game.Board.RemoveBusy();
        game.Step(2 * Second);

        Assert.Equal(["GameWindow", "ReplayWindow"], game.Windows);
        Assert.Equal(4, Inventory.live.Value);
    }

    [Fact]
    public void Cancelling_the_question_loses_nothing()
    {
        QuitConfirmWindow.Ask();
        game.Step(Second);
        Tap("Continue");
        game.Step(Second);
        Assert.Equal(["GameWindow"], game.Windows);
        Assert.Equal(5, Inventory.live.Value);
    }

    abstract class Event(List<string> notified) : ILevelLostListener
    {
        public void OnLevelLost() => notified.Add(GetType().Name);
    }

    sealed class PushLevelManager(List<string> notified) : Event(notified);
    sealed class FeatureAndStrategyManager(List<string> notified) : Event(notified), ILevelLostListener
    {
        bool ILevelLostListener.IgnoresReplayedLevels => true;
    }

    sealed class SeriesPushLvManager(List<string> notified) : Event(notified);
    sealed class SeriesPushLvNewYear2023Manager(List<string> notified) : Event(notified);
    sealed class ThanksgivingSeriesManager(List<string> notified) : Event(notified);
    sealed class LuckDrawManager(List<string> notified) : Event(notified);
    sealed class DeepSeaManager(List<string> notified) : Event(notified);
    sealed class CubePartyManager(List<string> notified) : Event(notified);
    sealed class SpaceMissionManager(List<string> notified) : Event(notified);
    sealed class LavaActivityManager(List<string> notified) : Event(notified);
    sealed class WinningStreakDataManager(List<string> notified) : Event(notified);

    sealed class Stakes : IStakeSource
    {
        public IEnumerable<Stake> GetStakes() => [new(StakeKind.crown, "ui/cup", "2"), new(StakeKind.prize, "ui/coin", "50")];
    }
}
