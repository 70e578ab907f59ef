namespace Cubegrove.Game.Roles;

/// <summary>Counts the coins that come and go.</summary>
public interface IFollowsGold
{
    void OnGoldChanged(int difference);
}
