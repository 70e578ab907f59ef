namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that receive tokens, such as cups, for each won level.</summary>
public interface ITokenReceiver
{
    LevelToken Token { get; }
    /// <summary>True while the event runs, the player takes part, and something can still be won.</summary>
    bool IsOpen { get; }
    /// <summary>Called for each level that is won for the first time, with 0 while <see cref="IsOpen"/> is false.</summary>
    void AddTokens(int count);
}
