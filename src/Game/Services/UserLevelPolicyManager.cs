namespace Cubegrove.Game.Services;

/// <summary>Who had few moves left in the first levels gets more of them later, and who had many, fewer.</summary>
public sealed class UserLevelPolicyManager
{
    public static UserLevelPolicyManager Instance => RunningGame.Get<UserLevelPolicyManager>();

    public void LoadPolicy() { }
}
