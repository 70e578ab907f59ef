using System.Text.Json.Nodes;
namespace Cubegrove.Game.Backend;

/// <summary>The game's servers. Nobody can log in yet, so nothing is sent and nothing answers.</summary>
public sealed partial class VantrelHelper
{
    public static VantrelHelper Instance => RunningGame.Get<VantrelHelper>();

    public bool HasLogin => false;

    public void Login() { }
    public void QueryEmail() { }

    /// <summary>Changes some fields of the player's copy, by the names of <see cref="VantrelData"/>.</summary>
    public void SaveData(JsonObject fields) { }
    public void SaveFullProfile() { }

    /// <summary>Calls back when a server has said whether the device's clock is right.</summary>
    public void ValidateTime(Action<bool> answer) { }

    // ---- teams and groups of players

    public void QueryTeamMsg() { }
    public void RefreshUserTeamData() { }
    public void JoinGroup(int category, JsonObject introduction) { }
    public void SaveGroupData(int category, JsonObject fields) { }
    public void QueryGroupMember(int category) => Log.Info($"There is no server to ask for the members of group {category}.");
}
