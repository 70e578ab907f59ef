using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Backend;

/// <summary>The game's servers. Without any, nothing is sent and nothing answers.</summary>
public sealed partial class VantrelHelper
{
    const string Device = "deviceId";

    /// <summary>So far may the device's clock be from that of the servers.</summary>
    static readonly TimeSpan Allowed = TimeSpan.FromMinutes(5);

    readonly VantrelSdk? servers = RunningGame.ProvidedOrNone<ServerEntry>() is not { } entry ? null : new(
        new() { Server = entry.Address, Country = NativeSdkBridge.GetCountry(), Version = $"{AppIdentity.VersionCode}" }, Log.InEditor, entry.Network);
    readonly Saved<string> userId = new("Vantrel_UserId");

    public static VantrelHelper Instance => RunningGame.Get<VantrelHelper>();

    public bool HasLogin => userId != "";

    /// <summary>By which others know the player. The id itself would let them play as this one.</summary>
    public string UserIdMD5 => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(userId)));

    /// <summary>Once is enough for a device: the servers' id is saved.</summary>
    public void Login()
    {
        if (!HasLogin) Ask(servers => servers.UserUidLogin(NativeSdkBridge.GetUserUniqueId(), Device), OnLoggedIn);
    }

    void OnLoggedIn(ServerUserInfo? user)
    {
        if (user == null) return;
        userId.Value = user.userId;
        if (user.data != "" && JsonUtil.TryDeserialize<UserInfo>(user.data) is { } copy) GameInterfaceManager.RefreshProgress_Vantrel(copy.userData);
    }

    /// <summary>Changes some fields of the player's copy, by the names of <see cref="VantrelData"/>.</summary>
    public void SaveData(JsonObject fields)
    {
        if (HasLogin) Ask(servers => servers.UserSaveData(userId, JsonUtil.Serialize(new JsonObject { ["userData"] = fields })));
    }

    public void SaveFullProfile() => SaveData(RemoteDataFieldBuilder.BuildFullProfileFields());

    /// <summary>Calls back when a server has said whether the device's clock is right.</summary>
    public void ValidateTime(Action<bool> answer)
    {
        var isRight = false;
        Ask(static servers => servers.QueryServerTime(), time =>
        {
            var ahead = Clock.UtcNow - DateTime.UnixEpoch.AddMilliseconds(time);
            isRight = ahead >= -Allowed && ahead < Allowed;
        }, over: _ => answer(isRight));
    }

    /// <summary>
    /// Asks the servers, and takes what they tell when it is done. However that ends, and be it by an error, "over" hears it once.
    /// The answer comes in a later step, also when the player has left the scene meanwhile.
    /// </summary>
    async void Ask<T>(Func<VantrelSdk, Task<Answer<T>?>> question, Action<T?>? take = null, Action<bool>? over = null)
    {
        if (servers == null) return;
        var isDone = false;
        try
        {
            if (await question(servers) is { } answer)
            {
                isDone = answer.IsDone;
                if (isDone) take?.Invoke(answer.Value);
                else if (answer.Code == Codes.UnknownPlayer) ForgetAccount();
                else Log.Error($"The servers refused a request with {answer.Code}.");
            }
        }
        catch (Exception error)
        {
            isDone = false;
            RunningGame.Current.Report("A request to the servers", error);
        }
        over?.Invoke(isDone);
    }

    /// <summary>It is another server, or one that begins anew: the next visit logs in there.</summary>
    void ForgetAccount()
    {
        userId.Value = "";
        foreach (var manager in Managers.All<IPlaysInGroup>()) LeaveGroup(manager.Category);
    }

    sealed class UserInfo
    {
        public VantrelData userData = new();
    }

    // ---- mail and teams: nobody asks for them yet

    public void QueryEmail() { }
    public void QueryTeamMsg() { }
    public void RefreshUserTeamData() { }
}
