namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that play an animation about the last level on the home screen, before new rewards fly in.</summary>
public interface IMapAnimation
{
    /// <summary>
    /// Starts the animation and calls <paramref name="done"/> at its end; everything else waits for that.
    /// Returns false if there is nothing to play.
    /// </summary>
    bool Play(Action done);
}
