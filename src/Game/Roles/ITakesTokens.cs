namespace Cubegrove.Game.Roles;

/// <summary>An event for which every won level brings tokens.</summary>
public interface ITakesTokens
{
    LevelToken Token { get; }
    /// <summary>It runs, the player takes part, and can still win something.</summary>
    bool IsOpen { get; }
    /// <summary>Called for every new level that is won, with 0 while it isn't open.</summary>
    void AddTokens(int count);
}
