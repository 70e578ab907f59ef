using Cubegrove.BackendSdk;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Backend;

/// <summary>The account with which the player logs in.</summary>
public enum LoginType { Device, Facebook, Apple }

/// <summary>The player's account on the servers.</summary>
partial class VantrelHelper
{
    /// <summary>The first one is under way: what it brings decides what becomes of the next.</summary>
    readonly Queue<LoginType> logins = new();
    /// <summary>A server has known the account since the game was started.</summary>
    bool isConfirmed;

    /// <summary>Tells whether the player is known by this account now.</summary>
    public event Action<bool>? LoggedIn;

    /// <summary>Once is enough for a device: the servers' id is saved. A social account is bound to it, or leads to another one.</summary>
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
        else Ask(servers => servers.UserUidBind(userId, category, uid), over: OnLoginOver, otherwise: (code, user) =>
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
        if (user.data == "") SaveFullProfile();              // else a new player would be nameless until the next visit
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

    /// <summary>Logs the player out. What he has on this device stays.</summary>
    public void Logout() => userId.Value = "";

    /// <summary>The server is another one, or has forgotten everybody. One that forgets who has just logged in is asked again at the next visit to the map.</summary>
    void BeginAnew()
    {
        ForgetAccount();
        if (!isConfirmed) Login();
    }

    /// <summary>Nobody there knows what belonged to the old one.</summary>
    void ForgetAccount()
    {
        userId.Value = "";
        foreach (var manager in Managers.All<IPlaysInGroup>()) LeaveGroup(manager.Category);
        ForgetMails();
        messages.Value = [];
        LoseTeam();
    }
}

/// <summary>The player's copy, as a log-in brings it.</summary>
public sealed class UserInfo
{
    public VantrelData userData = new();
}
