using System.Globalization;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Backend;

/// <summary>What players are ranked by in an activity that knows no groups.</summary>
public enum ActivityRankType { none, collect_activity, star }

/// <summary>
/// The older service: it keeps a copy of who has logged in with a social account, and ranks those who play an activity. Who is ranked together is decided
/// by the day and the level of the first upload.
/// </summary>
public sealed class CloudData
{
    const int MostRetries = 2, LevelsPerGroup = 200, MostLevel = 1000, Days = 15;
    const string User = "/vantrel/public/?s=Server_User.", Activity = "/vantrel/public/?s=Server_ActiveRankID.";

    readonly Saved<int> starRankId = new("StarRankId"), activityRankId = new("ActivityRankId");
    readonly Saved<string> starExpiry = new("StarActivityExpiry"), activityExpiry = new("ActivityExpiry");
    /// <summary>0 asks the next start of the game to send the whole player again.</summary>
    readonly Saved<int> firstAddUserState = new("FirstAddUserState", 1);
    int retries;

    public static CloudData Instance => RunningGame.Get<CloudData>();

    static (string Id, string Name) Facebook
    {
        get
        {
            var (id, name) = ("", "");
            NativeSdkBridge.GetFacebookInfo(ref id, ref name);
            return (id, name);
        }
    }

    // ---- the player's copy

    /// <summary>All of a player whom the service doesn't know yet. It is sent again until the service has understood it.</summary>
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

    /// <summary>Registers the player with the older service: at the start, until that has worked once.</summary>
    public void AddUserOnce()
    {
        if (firstAddUserState != 0 || !NativeSdkBridge.HasLoginFacebook()) return;
        firstAddUserState.Value = 1;
        GameInterfaceManager.Instance.AddUser();
    }

    /// <summary>Sends what has changed about the player.</summary>
    public void UpdateUser(string data)
    {
        Log.InEditor($"仅在编辑器输出，UpdateUser：{data}");
        PostRecord("updateUserInfo", ("data", data));
    }

    public void ReadRankList() => PostRecord("getRankList", ("count", "50"));

    /// <summary>Without a social account there is nobody whom the service would know.</summary>
    static void PostRecord(string operation, (string, string) last, Action<string?>? answer = null)
    {
        if (VantrelHelper.Instance.HasServers && Facebook.Id is { Length: > 0 } id) VantrelHelper.Instance.PostForm($"{User}{operation}&project=7", answer, ("fbid", id), ("ostype", "android"), last);
    }

    // ---- activities

    /// <param name="level">The one that was just played.</param>
    public void UploadActivityProgress(int progress, int level, ActivityRankType type)
    {
        var (rank, expiry) = (GetRankId(level, type), type == ActivityRankType.star ? starExpiry : activityExpiry);
        if (expiry == "") expiry.Value = Clock.Now.AddDays(Days).ToString("yyyy-MM-dd hh:mm:ss", CultureInfo.InvariantCulture);
        VantrelHelper.Instance.PostForm($"{Activity}uploadUserInfo", null,
            ("fbid", Facebook.Id), ("devicesid", NativeSdkBridge.GetUserUniqueId()), ("ostype", "android"), ("activeType", NameOf(type)), ("expiry", expiry),
            ("FbName", Facebook.Name), ("progress", $"{progress}"), ("rankId", $"{rank}"), ("project", "7"));
    }

    /// <param name="level">The player's.</param>
    public void PullActivityRank(int level, ActivityRankType type) => VantrelHelper.Instance.PostForm($"{Activity}pullActiveRank", answer =>
    {
        if (answer?.Contains("\"code\":0,\"data\":[]") != false || JsonUtil.TryDeserialize<RankData>(answer) is not { data: { list: { } players, rank: var place } }) return;
        foreach (var ranking in Managers.All<IRanksActivity>().Where(ranking => ranking.Type == type)) ranking.MergeServerRanking([.. players], place);
    }, ("fbid", Facebook.Id), ("devicesid", NativeSdkBridge.GetUserUniqueId()), ("ostype", "android"), ("activeType", NameOf(type)), ("rankId", $"{GetRankId(level, type)}"), ("project", "7"));

    /// <summary>Forgets the ranking of an activity that ends or begins anew.</summary>
    public void ClearActivityRank(ActivityRankType type)
    {
        if (type == ActivityRankType.star) (starRankId.Value, starExpiry.Value) = (0, "");
        else (activityRankId.Value, activityExpiry.Value) = (0, "");
    }

    static string NameOf(ActivityRankType type) => type == ActivityRankType.star ? "collectstar" : "collectbell";

    int GetRankId(int level, ActivityRankType type)
    {
        var id = type == ActivityRankType.star ? starRankId : activityRankId;
        if (id == 0) id.Value = Clock.Now.Year * 1000000 + Clock.Now.Month * 10000 + Clock.Now.Day * 100 + Math.Min(level, MostLevel) / LevelsPerGroup;
        return id;
    }
}

/// <summary>Ranks the players of an activity.</summary>
public interface IRanksActivity
{
    ActivityRankType Type { get; }
    /// <param name="players">Its own copy.</param>
    /// <param name="ownPlace">Counts from 0.</param>
    void MergeServerRanking(List<ActivityRankField> players, int ownPlace);
}

/// <param name="fbid">A real id for the player alone.</param>
public sealed record ActivityRankField(string fbid, string fbname, int score, int starcount);

sealed record RankData(RankList data);

sealed record RankList(List<ActivityRankField> list, int rank);
