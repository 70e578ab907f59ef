namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by events in which a lost level costs the player something, such as a winning streak. The game shows what is at
/// stake before the player gives up.
/// </summary>
public interface IStakeSource
{
    IEnumerable<Stake> GetStakes();
}

public enum StakeKind { crown, achievement, prize }

/// <summary>Something that the player loses if the level is lost.</summary>
public readonly record struct Stake(StakeKind Kind, string Picture, string Count);
