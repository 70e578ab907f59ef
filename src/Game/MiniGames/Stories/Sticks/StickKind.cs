namespace Cubegrove.Game.MiniGames;

/// <summary>How a stick of a story answers a finger.</summary>
/// <param name="Pulses">While it is pressed.</param>
/// <param name="Limit">By so many degrees a swipe may miss its way. A tap never does.</param>
/// <param name="FollowsFinger">Up and down.</param>
/// <param name="GoesBack">When it runs into something that lets no stick through.</param>
/// <param name="ChangesPivot">Pushed at its foot, it turns about its head instead.</param>
public sealed record StickKind(bool Pulses, float Limit, bool FollowsFinger = false, bool GoesBack = false, bool ChangesPivot = false)
{
    public static readonly StickKind
        StickMove = new(Pulses: true, Limit: 45, GoesBack: true),
        StickLifting = new(Pulses: false, Limit: 90, FollowsFinger: true),
        StickRotate = new(Pulses: true, Limit: 45),
        StickRotateElement = new(Pulses: false, Limit: 45, ChangesPivot: true);
}
