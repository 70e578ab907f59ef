using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Coins fly from what was won to where they are counted, and the counter counts with them. One flight after the other.</summary>
public sealed partial class PropCollectWindow : WindowBase
{
    const int MinCoins = 8, MaxCoins = 12;

    readonly Queue<Flight> waiting = [];
    Flight? flight;

    /// <param name="Step">What each coin adds to the counter.</param>
    sealed record Flight(Vector2 Start, int Count, int From, int Step, Action? Done)
    {
        public int Arrived { get; set; }
    }

    public static PropCollectWindow? Instance => RunningGame.Find<PropCollectWindow>();

    /// <summary>The counter on top of all others.</summary>
    public static Node? FindCounter() => (from counter in RunningGame.Current.Screen.All<ICountsCoins>() where counter is Component { Shown: true } select counter.CoinIcon).LastOrDefault();

    protected override void PopIn() { }

    /// <summary>Coins that were just given fly to where they are counted, if that can be seen; else the counter knows at once. Then whoever waits goes on.</summary>
    public static void ShowGain(Vector2 start, int coins, int coinsBefore, Action? then)
    {
        var gold = PlayerDataManager.Instance.inventory.gold.Value;
        if (coins > 0 && MultiItemGetWindow.IsCoinTargetShown() && Instance is { } sky) sky.FlyCoins(start, coins / 5, coinsBefore, gold, then);
        else
        {
            then?.Invoke();
            PlayerDataManager.Instance.NotifyGoldChanged(gold);
        }
    }

    /// <summary>The coins are given already: this shows it.</summary>
    /// <param name="start">On the stage.</param>
    /// <param name="count">Of coins that fly; there are 8 to 12.</param>
    public void FlyCoins(Vector2 start, int count, int from, int to, Action? done)
    {
        var coins = Math.Clamp(count, MinCoins, MaxCoins);
        waiting.Enqueue(new(start, coins, from, (to - from) / coins, done));
        if (flight == null) StartNext();
    }

    void StartNext()
    {
        IsBlocked = waiting.TryDequeue(out flight);
        if (flight == null) return;
        var target = FindCounter()?.OnStage ?? default;
        for (var i = 0; i < flight.Count; i++)
        {
            var coin = new PropCollectFlyItem(this);
            mSky.Add(coin);
            coin.ToBack();
            coin.Position = coin.PositionAt(flight.Start);
            coin.Launch(coin.PositionAt(target), index: i);
        }
    }

    public void OnCoinArrived(Vector2 place)
    {
        if (flight is not { } now) return;
        now.Arrived++;
        PlayArrivalEffect(place);
        var player = PlayerDataManager.Instance;
        if (now.Arrived < now.Count)
        {
            player.NotifyGoldChanged(now.From + now.Arrived * now.Step);
            return;
        }
        player.NotifyGoldChanged(player.inventory.gold);
        StartNext();
        now.Done?.Invoke();
    }

    void PlayArrivalEffect(Vector2 place)
    {
        mSky.Burst("coin-landing", place, seconds: 1);
        ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
        SoundThrottle.Instance.Play("getCoin", .05f);
    }

    /// <summary>Whoever waits for the coins is called, even if the window is closed while they fly.</summary>
    protected override void OnHidden()
    {
        mSky.Clear();
        Action?[] calls = [flight?.Done, .. waiting.Select(static later => later.Done)];
        flight = null;
        waiting.Clear();
        foreach (var call in calls) call?.Invoke();
    }
}

/// <summary>Shows how many coins there are; coins that were won fly there.</summary>
public interface ICountsCoins
{
    Node CoinIcon { get; }
}
