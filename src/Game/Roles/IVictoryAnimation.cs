namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that show what a won level has added to them, over the window of the won level.</summary>
public interface IVictoryAnimation
{
    /// <summary>
    /// Returns a node that plays its animation when it is added to the window and then removes itself, or null if there is nothing to show.
    /// </summary>
    Node? ShowGain();
}
