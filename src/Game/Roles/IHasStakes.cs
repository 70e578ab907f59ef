namespace Cubegrove.Game.Roles;

/// <summary>Holds something that a lost level takes away.</summary>
public interface IHasStakes
{
    IEnumerable<Stake> GetStakes();
}

public enum StakeKind { crown, achievement, prize }

public readonly record struct Stake(StakeKind Kind, string Picture, string Count);
