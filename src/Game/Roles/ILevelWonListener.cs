namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by events that are told about each level that is won for the first time, or again as a hard level of the clearance event.
/// </summary>
public interface ILevelWonListener
{
    void OnLevelWon(int stars);
}
