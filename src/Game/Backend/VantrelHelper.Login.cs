using Cubegrove.BackendSdk;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Backend;

/// <summary>Kind of account with which the player logs in.</summary>
public enum LoginType { Device, Facebook, Apple }

/// <summary>Account of the player on the servers.</summary>
partial class VantrelHelper
{
    /// <summary>
    /// Log-ins that have not ended. Only the first one is running, because its result affects the next one. The player waits for those
    /// that are marked.
    /// </summary>
    readonly Queue<(LoginType Type, bool IsAwaited)> logins = new();
    /// <summary>True if a server has confirmed the account since the start of the game.</summary>
    bool isConfirmed;
    /// <summary>True if a server has linked the social account since the start of the game, and its data was merged.</summary>
    bool isLinked;

    /// <summary>Raised after a log-in. The argument is true if the server knows the player by this account now.</summary>
    public event Action<bool>? LoggedIn;

    /// <summary>
    /// Logs the player in. With the device this happens only once, because the player's id is saved. A social account is then
    /// linked to this id. If the account is linked to another id already, the game continues with that one.
    /// </summary>
    /// <param name="isAwaited">True if the player waits for the log-in. The game then shows a message if no server answers.</param>
    public void Login(LoginType type = LoginType.Device, bool isAwaited = false)
    {
        if (servers == null) return;
        logins.Enqueue((type, isAwaited));
        if (logins.Count == 1) StartLogin(type, isAwaited);
    }

    /// <summary>
    /// Links the player's social account, unless that was done since the start of the game. Called at every visit to the map, because
    /// no server may have answered when the player logged in, or the player may have won more levels on another device.
    /// </summary>
    public void LinkAccount()
    {
        if (!isLinked && GetSocialAccount() is { } type && logins.All(login => login.Type != type)) Login(type);
    }

    /// <summary>Returns the kind of social account to which the player is logged in on this device, or null if there is none.</summary>
    public static LoginType? GetSocialAccount() =>
        NativeSdkBridge.HasLoginFacebook() ? LoginType.Facebook : NativeSdkBridge.IsAppleLoggedIn() ? LoginType.Apple : null;

    void StartLogin(LoginType type, bool isAwaited)
    {
        Log.InEditor($"异步登录开始，登录类型{type}");
        var (category, uid) = GetUid(type);
        if (!HasLogin)
            Ask(servers => servers.UserUidLogin(uid, category), OnLoggedIn, OnLoginOver, needsLogin: false, isAwaited: isAwaited);
        else if (type == LoginType.Device) OnLoginOver(false);
        else Ask(servers => Link(servers, category, uid), OnLinked, OnLoginOver, onOtherCode: (code, user) =>
        {
            if (code != Codes.OtherAccount) return null;
            OnLoggedIn(user);
            return true;
        }, isAwaited: isAwaited, requestText: nameof(VantrelSdk.UserUidBind));
    }

    /// <summary>
    /// Links a social account to the player. The answer contains the data of another player to whom it is linked already, or else that of
    /// the same player, who may have won more levels on another device.
    /// </summary>
    async Task<Answer<ServerUserInfo>?> Link(VantrelSdk servers, string category, string uid)
    {
        var player = userId.Value;
        var answer = await servers.UserUidBind(player, category, uid);
        return answer is { IsDone: true } ? await servers.QueryUserData(player) : answer;
    }

    /// <summary>
    /// Merges what the player has done on other devices. During a level that waits until the next visit to the map, because winning the
    /// level would bring nothing if the player had already got further.
    /// </summary>
    void OnLinked(ServerUserInfo? user)
    {
        if (GamePlay.Instance == null) OnLoggedIn(user);
    }

    static (string Category, string Uid) GetUid(LoginType type)
    {
        if (type == LoginType.Device) return ("deviceId", NativeSdkBridge.GetUserUniqueId() + TestUserManager.Instance.TestValue);
        if (type == LoginType.Apple) return ("apple", NativeSdkBridge.GetSelfAppleInfo().Split('|')[0]);
        return ("facebook", NativeSdkBridge.FacebookAccount.Id);
    }

    void OnLoggedIn(ServerUserInfo? user)
    {
        if (user == null) return;
        var isSamePlayer = userId == user.userId;
        if (HasLogin && !isSamePlayer) ForgetAccount();
        (userId.Value, isConfirmed) = (user.userId, true);
        if (Read(user) is { } copy) Merge(copy, isSamePlayer);
        if (isSamePlayer) return;
        UserNameManager.Instance.SendAgain();
        UserPortraitManager.Instance.SendAgain();
        // otherwise a new player would have no name, and other devices not the progress of this one, until the next visit to the map
        SaveFullProfile();
    }

    /// <summary>Returns the server's copy of the player's data, or null if it has none.</summary>
    static VantrelData? Read(ServerUserInfo? user) =>
        user is { data: not "" } ? JsonUtil.TryDeserialize<UserInfo>(user.data)?.userData : null;

    /// <param name="isSamePlayer">
    /// True if the copy belongs to the player of this device, who may have won levels, joined a team, or changed the name or portrait on
    /// another one. Nothing else is merged then, because the copy may still contain coins that were spent in the meantime.
    /// </param>
    void Merge(VantrelData copy, bool isSamePlayer)
    {
        if (isSamePlayer)
        {
            GameInterfaceManager.RefreshLevel(copy);
            UserNameManager.Instance.TakeOver(copy.Name);
            UserPortraitManager.Instance.TakeOver(copy.PortraitId);
        }
        else GameInterfaceManager.RefreshProgress_Vantrel(copy);
        TakeTeam(copy);
    }

    void OnLoginOver(bool isKnown)
    {
        if (logins.Dequeue().Type != LoginType.Device) isLinked = isKnown && GamePlay.Instance == null;
        try { LoggedIn?.Invoke(isKnown); }
        finally
        {
            if (logins.TryPeek(out var next)) StartLogin(next.Type, next.IsAwaited);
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
        (userId.Value, isLinked) = ("", false);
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
