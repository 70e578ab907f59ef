namespace Cubegrove.Game.Roles;

/// <summary>An event that pays more for harder levels, and says so before them.</summary>
public interface IPaysByHardness
{
    bool IsRunning { get; }
    string TokenPicture { get; }
}
