namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that give more tokens for harder levels. The level's start window shows how many.</summary>
public interface IHardLevelBonus
{
    bool IsRunning { get; }
    string TokenPicture { get; }
}
