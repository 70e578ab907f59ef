using System.Globalization;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Backend;

/// <summary>What the players of an activity are ranked by: collected items or stars.</summary>
public enum ActivityRankType { none, collect_activity, star }

/// <summary>
/// Client of an older service. The service keeps copies of players with a social account, and ranks the players of an activity.
/// Players are ranked together if they sent their first score on the same day and at similar levels.
/// </summary>
public sealed class CloudData
{
    const int MostRetries = 2, LevelsPerGroup = 200, MostLevel = 1000, DaysUntilExpiry = 15;
    const string UserPath = "/vantrel/public/?s=Server_User.", ActivityPath = "/vantrel/public/?s=Server_ActiveRankID.";

    readonly Saved<int> starRankId = new("StarRankId"), activityRankId = new("ActivityRankId");
    readonly Saved<string> starExpiry = new("StarActivityExpiry"), activityExpiry = new("ActivityExpiry");
    /// <summary>Is 0 if all attempts to send the player have failed. The next start of the game then tries again.</summary>
    readonly Saved<int> firstAddUserState = new("FirstAddUserState", 1);
    int retries;

    public static CloudData Instance => RunningGame.Get<CloudData>();

    // ---- copy of the player

    /// <summary>
    /// Sends all data of a player whom the service doesn't know yet. After a failure, sends it up to two more times, and then
    /// again at the next start of the game.
    /// </summary>
    public void FirstAddUser(string data) => PostRecord("firstUpdateUserInfo", ("data", data), answer =>
    {
        if (answer?.Contains("\"status\":true") == true) return;
        if (retries < MostRetries)
        {
            retries++;
            GameInterfaceManager.Instance.AddUser();
        }
        else firstAddUserState.Value = 0;
    });

    /// <summary>Registers the player at the start of the game, if that has failed before.</summary>
    public void AddUserOnce()
    {
        if (firstAddUserState != 0 || !NativeSdkBridge.HasLoginFacebook()) return;
        firstAddUserState.Value = 1;
        GameInterfaceManager.Instance.AddUser();
    }

    /// <summary>Sends changed data of the player.</summary>
    public void UpdateUser(string data)
    {
        Log.InEditor($"仅在编辑器输出，UpdateUser：{data}");
        PostRecord("updateUserInfo", ("data", data));
    }

    public void ReadRankList() => PostRecord("getRankList", ("count", "50"));

    /// <summary>
    /// Sends a request about the service's copy of the player. Does nothing without a social account, because the service can't
    /// identify such players.
    /// </summary>
    static void PostRecord(string operation, (string, string) field, Action<string?>? onAnswer = null)
    {
        if (!VantrelHelper.Instance.HasServers || NativeSdkBridge.FacebookAccount.Id is not { Length: > 0 } id) return;
        VantrelHelper.Instance.PostForm($"{UserPath}{operation}&project=7", onAnswer, ("fbid", id), ("ostype", "android"), field);
    }

    // ---- activities

    /// <param name="level">Level that was just played.</param>
    public void UploadActivityProgress(int progress, int level, ActivityRankType type)
    {
        var (rank, expiry) = (GetRankId(level, type), type == ActivityRankType.star ? starExpiry : activityExpiry);
        if (expiry == "") expiry.Value = Clock.Now.AddDays(DaysUntilExpiry).ToString("yyyy-MM-dd hh:mm:ss", CultureInfo.InvariantCulture);
        VantrelHelper.Instance.PostForm(
            $"{ActivityPath}uploadUserInfo",
            null,
            ("fbid", NativeSdkBridge.FacebookAccount.Id),
            ("devicesid", NativeSdkBridge.GetUserUniqueId()),
            ("ostype", "android"),
            ("activeType", NameOf(type)),
            ("expiry", expiry),
            ("FbName", NativeSdkBridge.FacebookAccount.Name),
            ("progress", $"{progress}"),
            ("rankId", $"{rank}"),
            ("project", "7"));
    }

    /// <summary>Requests the ranking of an activity.</summary>
    /// <param name="level">Current level of the player.</param>
    /// <param name="onDone">Called at the end, even if there is no answer or a damaged one.</param>
    public void PullActivityRank(int level, ActivityRankType type, Action? onDone = null) => VantrelHelper.Instance.PostForm(
        $"{ActivityPath}pullActiveRank",
        answer =>
        {
            OnActivityRankAnswered(answer, type);
            onDone?.Invoke();
        },
        ("fbid", NativeSdkBridge.FacebookAccount.Id),
        ("devicesid", NativeSdkBridge.GetUserUniqueId()),
        ("ostype", "android"),
        ("activeType", NameOf(type)),
        ("rankId", $"{GetRankId(level, type)}"),
        ("project", "7"));

    static void OnActivityRankAnswered(string? answer, ActivityRankType type)
    {
        if (answer?.Contains("\"code\":0,\"data\":[]") != false) return;
        if (JsonUtil.TryDeserialize<RankData>(answer) is not { data: { list: { } players, rank: var place } }) return;
        if (players.Exists(static player => player?.fbid == null)) return;
        foreach (var ranking in Managers.All<IActivityRankingReceiver>())
            if (ranking.Type == type) ranking.MergeServerRanking([.. players], place);
    }

    /// <summary>Clears the ranking of an activity that ends or starts again.</summary>
    public void ClearActivityRank(ActivityRankType type)
    {
        if (type == ActivityRankType.star) (starRankId.Value, starExpiry.Value) = (0, "");
        else (activityRankId.Value, activityExpiry.Value) = (0, "");
    }

    static string NameOf(ActivityRankType type) => type == ActivityRankType.star ? "collectstar" : "collectbell";

    /// <summary>Returns the id of the player's ranking: the day of the first upload, followed by two digits for the level.</summary>
    int GetRankId(int level, ActivityRankType type)
    {
        var id = type == ActivityRankType.star ? starRankId : activityRankId;
        if (id != 0) return id;
        var (today, levelGroup) = (Clock.Now, Math.Min(level, MostLevel) / LevelsPerGroup);
        id.Value = today.Year * 1000000 + today.Month * 10000 + today.Day * 100 + levelGroup;
        return id;
    }
}

/// <summary>Receives the server's ranking of an activity.</summary>
public interface IActivityRankingReceiver
{
    ActivityRankType Type { get; }
    /// <param name="players">Copy of the list, which the receiver may change.</param>
    /// <param name="ownPlace">Zero-based place of the player.</param>
    void MergeServerRanking(List<ActivityRankField> players, int ownPlace);
}

/// <param name="fbid">Id of the social account. Only the player's own entry has a real one.</param>
public sealed record ActivityRankField(string fbid, string fbname, int score, int starcount);

sealed record RankData(RankList data);

sealed record RankList(List<ActivityRankField> list, int rank);
