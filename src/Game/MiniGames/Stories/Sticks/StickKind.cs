namespace Cubegrove.Game.MiniGames;

/// <summary>Behaviour of a stick when the player touches it.</summary>
/// <param name="Pulses">True if the stick pulsates while it is pressed.</param>
/// <param name="Limit">
/// Largest angle between a swipe and the direction in which the stick can move, in degrees. A tap always moves the stick.
/// </param>
/// <param name="FollowsFinger">True if the stick follows a drag up and down.</param>
/// <param name="GoesBack">True if the stick returns when it hits a bumper.</param>
/// <param name="ChangesPivot">True if the stick turns around its head when the player pushes its foot.</param>
public sealed record StickKind(bool Pulses, float Limit, bool FollowsFinger = false, bool GoesBack = false, bool ChangesPivot = false)
{
    public static readonly StickKind
        StickMove = new(Pulses: true, Limit: 45, GoesBack: true),
        StickLifting = new(Pulses: false, Limit: 90, FollowsFinger: true),
        StickRotate = new(Pulses: true, Limit: 45),
        StickRotateElement = new(Pulses: false, Limit: 45, ChangesPivot: true);
}
