using Cubegrove.BackendSdk;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Backend;

/// <summary>Kind of account with which the player logs in.</summary>
public enum LoginType { Device, Facebook, Apple }

/// <summary>Account of the player on the servers.</summary>
partial class VantrelHelper
{
    /// <summary>Log-ins that have not ended. Only the first one is running, because its result affects the next one.</summary>
    readonly Queue<LoginType> logins = new();
    /// <summary>True if a server has confirmed the account since the start of the game.</summary>
    bool isConfirmed;

    /// <summary>Raised after a log-in. The argument is true if the server knows the player by this account now.</summary>
    public event Action<bool>? LoggedIn;

    /// <summary>
    /// Logs the player in. With the device this happens only once, because the player's id is saved. A social account is then
    /// linked to this id. If the account is linked to another id already, the game continues with that one.
    /// </summary>
    public void Login(LoginType type = LoginType.Device)
    {
        if (servers == null) return;
        logins.Enqueue(type);
        if (logins.Count == 1) LogIn(type);
    }

    void LogIn(LoginType type)
    {
        Log.InEditor($"异步登录开始，登录类型{type}");
        var (category, uid) = GetUid(type);
        if (!HasLogin) Ask(servers => servers.UserUidLogin(uid, category), user => OnLoggedIn(type, user), OnLoginOver, needsLogin: false);
        else if (type == LoginType.Device) OnLoginOver(false);
        else Ask(servers => servers.UserUidBind(userId, category, uid), onDone: OnLoginOver, onOtherCode: (code, user) =>
        {
            if (code != Codes.OtherAccount) return null;
            OnLoggedIn(type, user);
            return true;
        });
    }

    static (string Category, string Uid) GetUid(LoginType type)
    {
        if (type == LoginType.Device) return ("deviceId", NativeSdkBridge.GetUserUniqueId() + TestUserManager.Instance.TestValue);
        if (type == LoginType.Apple) return ("apple", NativeSdkBridge.GetSelfAppleInfo().Split('|')[0]);
        var (id, name) = ("", "");
        NativeSdkBridge.GetFacebookInfo(ref id, ref name);
        return ("facebook", id);
    }

    void OnLoggedIn(LoginType type, ServerUserInfo? user)
    {
        if (user == null) return;
        if (HasLogin && userId != user.userId) ForgetAccount();
        (userId.Value, isConfirmed) = (user.userId, true);
        if (user.data == "") SaveFullProfile();              // otherwise a new player would have no name until the next visit to the map
        else if (JsonUtil.TryDeserialize<UserInfo>(user.data) is { } copy) Merge(copy.userData);
    }

    void Merge(VantrelData copy)
    {
        GameInterfaceManager.RefreshProgress_Vantrel(copy);
        if (copy.TeamId == TeamId) return;
        SetTeam(copy.TeamId, "", copy.TeamName);
        TeamChanged?.Invoke();
    }

    void OnLoginOver(bool isKnown)
    {
        logins.Dequeue();
        try { LoggedIn?.Invoke(isKnown); }
        finally
        {
            if (logins.TryPeek(out var next)) LogIn(next);
        }
    }

    /// <summary>Logs the player out. The data on this device is kept.</summary>
    public void Logout() => userId.Value = "";

    /// <summary>
    /// Called when the server doesn't know the player's id, for example because it has lost its data. Logs in again at once. If a
    /// server has confirmed an id since the start of the game, the log-in waits for the next visit to the map, because a faulty
    /// server could cause endless log-ins.
    /// </summary>
    void OnUnknownPlayer()
    {
        ForgetAccount();
        if (!isConfirmed) Login();
    }

    /// <summary>Clears everything that belongs to the old account.</summary>
    void ForgetAccount()
    {
        userId.Value = "";
        foreach (var manager in Managers.All<IGroupEvent>()) LeaveGroup(manager.Category);
        ForgetMails();
        messages.Value = [];
        LoseTeam();
    }
}

/// <summary>Copy of the player's data, as the server sends it after a log-in.</summary>
public sealed class UserInfo
{
    public VantrelData userData = new();
}
