using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Animation of won coins, which fly to the coin counter above all windows. The counter rises with each coin that arrives. If more coins
/// are won during a flight, their flight starts after it.
/// </summary>
public sealed partial class PropCollectWindow : WindowBase
{
    const int MinCoins = 8, MaxCoins = 12;

    readonly Queue<Flight> waiting = [];
    Flight? flight;

    /// <param name="Step">Amount by which each arriving coin raises the counter.</param>
    sealed record Flight(Vector2 Start, int Count, int From, int Step, Action? Done)
    {
        public int Arrived { get; set; }
    }

    public static PropCollectWindow? Instance => RunningGame.Find<PropCollectWindow>();

    /// <summary>Returns the topmost visible coin counter, or null if none is visible.</summary>
    public static Node? FindCounter()
    {
        var counters = RunningGame.Current.Screen.All<ICoinTarget>().Where(static counter => counter is Component { Shown: true });
        return counters.LastOrDefault()?.CoinIcon;
    }

    protected override void PopIn() { }

    /// <summary>
    /// Shows coins that were just granted. They fly to the coin counter if it is visible; otherwise the counter is updated at
    /// once. <paramref name="then"/> is called in both cases.
    /// </summary>
    public static void ShowGain(Vector2 start, int coins, int coinsBefore, Action? then)
    {
        var gold = PlayerDataManager.Instance.inventory.gold.Value;
        if (coins > 0 && MultiItemGetWindow.IsCoinTargetShown() && Instance is { } window)
        {
            window.FlyCoins(start, coins / 5, coinsBefore, gold, then);
        }
        else
        {
            then?.Invoke();
            PlayerDataManager.Instance.NotifyGoldChanged(gold);
        }
    }

    /// <summary>Plays the animation. The coins must have been granted already.</summary>
    /// <param name="start">Start of the flight, in stage coordinates.</param>
    /// <param name="count">Number of flying coins; limited to 8 to 12.</param>
    /// <param name="from">Number that the coin counter shows before the flight.</param>
    /// <param name="to">Number that the coin counter shows after the flight.</param>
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
            mOverlay.Add(coin);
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
        mOverlay.Burst("coin-landing", place, seconds: 1);
        ShakeManager.Instance.Shake();
        SoundThrottle.Instance.Play("getCoin", .05f);
    }

    /// <summary>Calls the callbacks of all flights that have not ended, because other windows wait for them.</summary>
    protected override void OnHidden()
    {
        mOverlay.Clear();
        Action?[] calls = [flight?.Done, .. waiting.Select(static next => next.Done)];
        flight = null;
        waiting.Clear();
        foreach (var call in calls) call?.Invoke();
    }
}

/// <summary>Implemented by parts of the screen that show the number of the player's coins. Won coins fly to the icon.</summary>
public interface ICoinTarget
{
    Node CoinIcon { get; }
}
