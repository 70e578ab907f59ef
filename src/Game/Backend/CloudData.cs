namespace Cubegrove.Game.Backend;

/// <summary>The player's copy on the older server, which knows players by their social id only. Nobody can log in with one yet.</summary>
public sealed class CloudData
{
    public static CloudData Instance => RunningGame.Get<CloudData>();

    /// <summary>All of a player whom that server doesn't know yet.</summary>
    public void FirstAddUser(string data) => Log.InEditor($"仅在编辑器输出，FirstAddUser：{data}");

    public void UpdateUser(string data) => Log.InEditor($"仅在编辑器输出，UpdateUser：{data}");
}
