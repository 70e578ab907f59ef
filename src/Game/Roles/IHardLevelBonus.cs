namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that give more tokens for harder levels. The window before a level shows how many.</summary>
public interface IHardLevelBonus
{
    bool IsRunning { get; }
    string TokenPicture { get; }
}
