namespace Cubegrove.Game.Roles;

/// <summary>Shows over the window of a won level what that has brought it.</summary>
public interface IShowsGain
{
    /// <summary>Begins when it is shown, and goes by itself. None, if there is nothing to show.</summary>
    Node? ShowGain();
}
