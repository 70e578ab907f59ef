namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class QuitTests : DisplayTests
{
    readonly List<string> told = [];

    void Tap(string answer) => game.Tap(PanelHelper.GetPanel<QuitConfirmWindow>()!.Visible<TextButton>().Single(button => button.Caption.Value == LocalizationManager.Instance.GetText(answer)!.text));

    /// <summary>Who loses something, in the order in which they are told.</summary>
    static readonly string[] Losers =
    [
        "PushLevelManager", "FeatureAndStrategyManager", "SeriesPushLvManager", "SeriesPushLvNewYear2023Manager", "ThanksgivingSeriesManager", "LuckDrawManager",
        "DeepSeaManager", "CubePartyManager", "SpaceMissionManager", "LavaActivityManager", "WinningStreakDataManager",
    ];

    [Theory]
    [InlineData(0, 19, 4)]
    [InlineData(1, 19, 5)]
    [InlineData(0, 3, 4)]
    public void A_level_that_is_quit_is_lost_for_everybody_in_their_order(float hoursOfFreeLives, int level, int lives)
    {
        // they join in another order than they have to be told
        foreach (var type in GetType().GetNestedTypes(System.Reflection.BindingFlags.NonPublic).Where(static type => type.IsSubclassOf(typeof(Event))).OrderBy(static type => type.Name))
            Managers.Join(Activator.CreateInstance(type, told)!);
        GamePlay.mLevelInfo = ProgressManager.Instance.levels[level];
        PlayerDataManager.Instance.AddInfiniteLifeHours(hoursOfFreeLives);
        PlayerDataManager.Instance.mLiveRestoreTime.Value = DateTime.MinValue;
        PlayerDataManager.Instance.SetPlayerInLevel(true);

        QuitConfirmWindow.Ask();
        game.Step(Second);
        Tap("Quit");
        // how somebody plays shows only in levels that are new to him
        Assert.Equal(level == ProgressManager.Instance.currentLevelIndex ? Losers : Losers.Where(static name => name != "FeatureAndStrategyManager"), told);
        Assert.Equal((lives, false), (Inventory.live.Value, game.Running.Store.Get("zvq_KeyPlayerIsInGame", true)));
        Assert.Equal(lives == 4, Clock.Now - PlayerDataManager.Instance.mLiveRestoreTime < TimeSpan.FromSeconds(1));

        game.Step(Second);
        Assert.Equal(["GameWindow", "ReplayWindow"], game.Windows);
    }

    [Fact]
    public void Whoever_has_two_things_at_stake_is_asked_twice()
    {
        Managers.Join(new Stakes());
        QuitConfirmWindow.Ask();
        game.Step(Second);
        Tap("Quit");
        game.Step(2 * Second);
        Assert.Equal((5, true), (Inventory.live.Value, PanelHelper.GetPanel<QuitConfirmWindow>()!.Shown));

        Tap("Quit");
        Assert.Equal(4, Inventory.live.Value);
    }

    [Fact]
    public void Whoever_goes_on_loses_nothing()
    {
        QuitConfirmWindow.Ask();
        game.Step(Second);
        Tap("Continue");
        game.Step(Second);
        Assert.Equal(["GameWindow"], game.Windows);
        Assert.Equal(5, Inventory.live.Value);
    }

    abstract class Event(List<string> told) : ILosesWithLevel
    {
        public void OnLevelLost() => told.Add(GetType().Name);
    }

    sealed class PushLevelManager(List<string> told) : Event(told);
    sealed class FeatureAndStrategyManager(List<string> told) : Event(told), ILosesWithLevel { bool ILosesWithLevel.OnlyMindsCurrentLevel => true; }
    sealed class SeriesPushLvManager(List<string> told) : Event(told);
    sealed class SeriesPushLvNewYear2023Manager(List<string> told) : Event(told);
    sealed class ThanksgivingSeriesManager(List<string> told) : Event(told);
    sealed class LuckDrawManager(List<string> told) : Event(told);
    sealed class DeepSeaManager(List<string> told) : Event(told);
    sealed class CubePartyManager(List<string> told) : Event(told);
    sealed class SpaceMissionManager(List<string> told) : Event(told);
    sealed class LavaActivityManager(List<string> told) : Event(told);
    sealed class WinningStreakDataManager(List<string> told) : Event(told);

    sealed class Stakes : IHasStakes
    {
        public IEnumerable<Stake> GetStakes() => [new(StakeKind.crown, "ui/cup", "2"), new(StakeKind.prize, "ui/coin", "50")];
    }
}
