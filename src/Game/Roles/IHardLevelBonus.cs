namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that give more tokens for harder levels. The window before a level shows how many.</summary>
public interface IHardLevelBonus
{
    /// <summary>True if the player gets tokens for the next level that he wins.</summary>
    bool CountsNextWin => this is ITokenReceiver { IsOpen: true };
    string TokenPicture { get; }
}
