namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by events in which the player loses something with a lost level. The game warns of that before the player gives up.
/// </summary>
public interface IStakeSource
{
    IEnumerable<Stake> GetStakes();
}

public enum StakeKind { crown, achievement, prize }

public readonly record struct Stake(StakeKind Kind, string Picture, string Count);
