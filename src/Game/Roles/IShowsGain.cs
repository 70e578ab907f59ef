namespace Cubegrove.Game.Roles;

/// <summary>An event that shows, over the window of a won level, what that level has brought it.</summary>
public interface IShowsGain
{
    /// <summary>Plays as soon as it is added to the window, and removes itself at the end. None if there is nothing to show.</summary>
    Node? ShowGain();
}
