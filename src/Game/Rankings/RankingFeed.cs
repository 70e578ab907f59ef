using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Requests the newest rankings for the page to which it is attached. <see cref="RequestThrottle"/> limits how often the servers
/// are asked.
/// </summary>
public sealed class RankingFeed : Behaviour
{
    readonly RequestThrottle throttle = new();
    bool isAsked, isWaiting;

    static VantrelHelper Servers => VantrelHelper.Instance;

    /// <summary>Raised when the servers have answered or the player has logged in.</summary>
    public event Action? Changed;

    /// <summary>True while an answer is awaited and no other players are known yet.</summary>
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
        if (!Servers.HasLogin || !throttle.TryAcquire()) return;
        isWaiting = true;
        Servers.QueryRank();
    }

    /// <summary>Repeats the request after the log-in, because the servers don't answer before it.</summary>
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
