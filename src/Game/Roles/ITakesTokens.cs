namespace Cubegrove.Game.Roles;

/// <summary>An event that collects tokens of won levels.</summary>
public interface ITakesTokens
{
    LevelToken Token { get; }
    /// <summary>It runs, has room for more, and the player takes part.</summary>
    bool IsOpen { get; }
    /// <summary>At every win that counts; 0 if it isn't open.</summary>
    void AddTokens(int count);
}
