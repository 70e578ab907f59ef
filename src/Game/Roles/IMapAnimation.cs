namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by managers that show the result of the last level with an animation on the home screen. It is played before
/// rewards fly in.
/// </summary>
public interface IMapAnimation
{
    /// <summary>
    /// Starts the animation, and calls <paramref name="done"/> at its end. Other animations and windows wait for that. Returns
    /// false if there is nothing to show.
    /// </summary>
    bool Play(Action done);
}
