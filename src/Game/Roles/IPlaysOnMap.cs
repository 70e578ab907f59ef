namespace Cubegrove.Game.Roles;

/// <summary>Has something left over from the last level to play on the home screen, before anything new flies in.</summary>
public interface IPlaysOnMap
{
    /// <summary>No, if there is nothing to play. If yes, it calls done at the end: everything else waits for that.</summary>
    bool Play(Action done);
}
