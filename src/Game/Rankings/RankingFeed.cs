using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Rankings;

/// <summary>Brings the newest rankings to whatever shows them. However often it is opened, the servers are asked only now and then.</summary>
public sealed class RankingFeed : Behaviour
{
    readonly QueryGate gate = new();
    bool isAsked, isWaiting;

    static VantrelHelper Servers => VantrelHelper.Instance;

    /// <summary>There may be something new, or nothing comes any more.</summary>
    public event Action? Changed;

    /// <summary>Nobody is known yet but the player, and others are on their way.</summary>
    public bool IsAwaited(RankType type) => isWaiting && Servers.IsRankEmpty(type);

    protected override void OnCreated()
    {
        Servers.RankReceived += OnReceived;
        Servers.LoggedIn += OnLoggedIn;
    }

    protected override void OnDestroyed()
    {
        Servers.RankReceived -= OnReceived;
        Servers.LoggedIn -= OnLoggedIn;
    }

    protected override void OnHidden() => isAsked = false;

    public void Ask()
    {
        isAsked = true;
        if (!Servers.HasLogin || !gate.Opens()) return;
        isWaiting = true;
        Servers.QueryRank();
    }

    /// <summary>Asks anew: before the log-in the servers would have told nothing.</summary>
    void OnLoggedIn(bool isKnown)
    {
        if (!isAsked || !isKnown) return;
        Ask();
        Changed?.Invoke();
    }

    void OnReceived()
    {
        isWaiting = false;
        if (Node.Shown) Changed?.Invoke();
    }
}
