namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that receive tokens, such as cups, for each won level.</summary>
public interface ITokenReceiver
{
    LevelToken Token { get; }
    /// <summary>True while the event runs, the player takes part, and something can still be won.</summary>
    bool IsOpen { get; }
    /// <summary>True if each won level brings a single token. Otherwise harder levels bring more, and double time doubles them.</summary>
    bool CountsLevels => false;
    /// <summary>
    /// Called for the same won levels as <see cref="ILevelWonListener"/>. <paramref name="count"/> is 0 if <see cref="IsOpen"/> was false
    /// when the goals were met.
    /// </summary>
    void AddTokens(int count);
}
